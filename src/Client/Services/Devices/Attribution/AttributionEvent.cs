namespace Qel.Client.App;

/// <param name="Token">Names the milestone.</param>
/// <param name="Revenue">What the player has paid, if it was a purchase.</param>
/// <param name="Currency">Code of the money that was paid in.</param>
/// <param name="TransactionId">The store's name of the purchase, so that none counts twice.</param>
public readonly record struct AttributionEvent(string Token, int Revenue = 0, string? Currency = null, string? TransactionId = null);
