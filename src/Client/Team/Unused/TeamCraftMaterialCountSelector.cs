/*
 * Asks for a number of copies between two limits, with the card shown above. Init sets card,
 * limits and starting number. The two buttons jump to the limits, and whoever opened the window
 * reads SelectCount when the player agrees.
 */
namespace Qel.Client.App;

/// <summary>How many copies of a card.</summary>
public sealed class TeamCraftMaterialCountSelector : DialogContents
{
    private readonly CardUI _card = TeamCraftCardIcon.MakeCard();
    private readonly Label _remainderNumber = new() { Font = Fonts.Strong };
    private readonly OvButton _maxButton = new(Words.Of("さいだい"), ButtonLook.Milk) { Width = 120, Height = 56 };
    private readonly OvButton _minButton = new(Words.Of("さいしょう"), ButtonLook.Milk) { Width = 120, Height = 56 };
    private readonly CommonCountSelector _commonCountSelector = new();

    public TeamCraftMaterialCountSelector()
    {
        (_card.IsShown, _card.Transform.LocalScale) = (true, Vector3.One);
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 8, Align = Align.Center,
            Children =
            [
                _card, _remainderNumber,
                new Row { Gap = 8, Align = Align.Center, Children = [_minButton, _commonCountSelector, _maxButton] },
            ],
        };
    }

    /// <summary>
    /// Read straight from the counter, so it is the number that stands there at that moment.
    /// </summary>
    public long SelectCount => _commonCountSelector.Current;

    /// <summary>
    /// Call it once for each window, since every call adds handlers to the two buttons.
    /// </summary>
    public void Init(long id, long current, long min, long max)
    {
        _card.Set(id, 1, 1, 1);
        _remainderNumber.Text = Message.Get(MstMessageEnum.MinToMax, min, max);
        _commonCountSelector.Init(current, min, max);
        // Starts the counter anew with the same limits and the upper one as its number. With 0 to
        // 5, this button gives 5 and the other 0.
        _maxButton.Clicked += () => _commonCountSelector.Init(max, min, max);
        _minButton.Clicked += () => _commonCountSelector.Init(min, min, max);
    }
}
