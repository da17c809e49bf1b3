/*
 * Shows one card at a reduced size with a glow and a number for the chosen copies. Init must come
 * first, as it makes the OwnUnitFrame that shows the card itself; after that ShowCount can be
 * called as often as the choice changes.
 */
namespace Qel.Client.App;

/// <summary>One of the player's cards. A frame and a number show how many copies are chosen.</summary>
public sealed class TeamCraftIcon : QelElement
{
    /// <summary>Two rows fit on a page.</summary>
    private const float CardScale = 0.82f;

    /// <summary>
    /// The size of the card after scaling. The selector works out the width and height of its rows
    /// from these two.
    /// </summary>
    public const float CellWidth = CardUI.CardWidth * CardScale;
    public const float CellHeight = CardUI.CellHeight * CardScale;

    private readonly Template<OwnUnitFrame> _ownUnitFrame = new(() => new OwnUnitFrame());

    public TeamCraftIcon()
    {
        (Width, Height) = (CellWidth, CellHeight);
        Children = [SelectFrame, SelectCount];
    }

    /// <summary>
    /// It is 14 wider than the scaled card, so 7 stand out on either side as a glow.
    /// </summary>
    public Image SelectFrame { get; } = new(Art.CardGlow)
    {
        Anchor = Anchor.UpperCenter, Y = 7, IsShown = false,
        Width = CardUI.CardWidth * CardScale + 14, Height = CardUI.CardHeight * CardScale + 14,
    };

    public Label SelectCount { get; } = new()
    {
        Anchor = Anchor.UpperRight, X = -2, Y = -4, Font = Fonts.Title, Alignment = Anchor.MiddleRight, IsShown = false,
    };

    /// <summary>Made by <see cref="Init"/>.</summary>
    public OwnUnitFrame? OwnUnitFrame { get; private set; }

    public void Init()
    {
        OwnUnitFrame = _ownUnitFrame.Create(SceneObject);
        OwnUnitFrame.Transform.LocalScale = new(CardScale);
        OwnUnitFrame.Rect.AnchorMin = OwnUnitFrame.Rect.AnchorMax = new(0.5f);
        // The card joins after the glow and the number were added. Reordering puts the glow behind
        // it and the number in front, where it can be read.
        SelectFrame.SceneObject.SetAsFirstSibling();
        SelectCount.SceneObject.SetAsLastSibling();
    }

    /// <summary>
    /// A count of 0 hides both the glow and the number, so "0" is never seen.
    /// </summary>
    public void ShowCount(long count)
    {
        (SelectFrame.IsShown, SelectCount.IsShown) = (count > 0, count > 0);
        SelectCount.Text = $"{count}";
    }
}
