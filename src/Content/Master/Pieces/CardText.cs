using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>What the unit information says about a card, in Japanese and English.</summary>
public sealed record CardText(MstCardEnum Id)
{
    /// <summary>Where it isn't the name of the card's first unit.</summary>
    public Text? Name { get; init; }

    public required Text Good { get; init; }
    public required Text Weak { get; init; }
    public required Text Story { get; init; }

    public Text? DrawName { get; init; }
    public Text? Draw { get; init; }
}
