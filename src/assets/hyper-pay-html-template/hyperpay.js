// Android's plug-in host takes over the requests of this frame too, but answers those of the main page alone.
if (window.CapacitorWebFetch) {
  window.fetch = window.CapacitorWebFetch;
  window.XMLHttpRequest = window.CapacitorWebXMLHttpRequest.fullObject;
}

// An iPhone's keyboard takes room away from the form, and leaves the field under it.
addEventListener('resize', () => document.activeElement?.scrollIntoView({ block: 'nearest' }));

// The gateway's script may put another form in its place.
const { dataset } = document.querySelector('.paymentWidgets');

/** Read by the gateway's script when it starts. */
window.wpwlOptions = {
  registrations: { requireCvv: true, hideInitialPaymentForms: true },
  onReady() {
    const button = document.querySelector('.wpwl-form-card .wpwl-button');
    if (!button) return;
    const label = document.createElement('label');
    const box = document.createElement('input');
    label.className = 'customLabel';
    label.htmlFor = box.id = 'createRegistration';
    label.textContent = dataset.storeCard;
    const input = document.createElement('div');
    input.className = 'customInput';
    box.type = 'checkbox';
    box.name = 'createRegistration';
    box.value = 'true';
    input.append(box);
    button.before(label, input);
  },
};
