namespace Qel.Client.App;

/// <summary>A card of the hand on screen.</summary>
public partial class CardBase : QelBehaviour;
