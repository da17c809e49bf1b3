namespace Qel.Client.Gfx;

/// <summary>An invisible place to press, larger than what is seen of a button.</summary>
public sealed class ButtonCollision : HitArea;
