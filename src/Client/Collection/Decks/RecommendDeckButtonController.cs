/*
 * Keeps a button at the lower edge of the chosen card while there are recommended decks for it,
 * and opens a dialog with them. In remembers frame and card, and OnUpdate follows them. Out
 * withdraws the choice, but a button that is held down stays until the press is over, so that Open
 * still knows the card.
 */
namespace Qel.Client.App;

/// <summary>Comes out beside a card that the player has chosen, if there are decks to recommend for it.</summary>
public sealed class RecommendDeckButtonController : QelElement
{
    private const string ComeOut = "Deck_Btn_AutoOrganize_out01";
    private const string GoIn = "Deck_Btn_AutoOrganize_in01";

    /// <summary>Above lifted cards.</summary>
    private const int Order = 160;

    private static readonly AnimatorStates _states = new()
    {
        Start = "Hidden", ["Hidden"] = Motions.Hidden, [ComeOut] = Motions.Pop(), [GoIn] = Motions.Shrink(),
    };

    private readonly DeckEditManager _editManager;
    private readonly Animator _animator = new() { States = _states };
    private readonly OvButton _button;
    private UnitFrame? _frame;
    /// <summary>
    /// -1 means that there is no card to follow; Hide sets it.
    /// </summary>
    private long _cardId = -1;
    /// <summary>
    /// True from In until Out. Hide does nothing meanwhile, so a card chosen during a press keeps
    /// its button when the press ends.
    /// </summary>
    private bool _enable;
    private bool _holding;

    public RecommendDeckButtonController(DeckEditManager editManager)
    {
        _editManager = editManager;
        (Width, Height) = (184, 48);
        _button = new OvButton(Message.Get(MstMessageEnum.DeckAutoOrganize), ButtonLook.Leaf, Open) { Stretch = 0, onPointerDown = Hold };
        With = [new Canvas { HasOwnOrder = true, SortingOrder = Order }, _animator];
        Children = [_button];
        _button.IsShown = false;
    }

    public void In(UnitFrame frame)
    {
        // The button may still be out for the card chosen before, so it has to go.
        if (!RecordsOf(frame.Id).Any())
        {
            Out();
            return;
        }

        (_frame, _cardId, _enable) = (frame, frame.Id, true);
        Follow(frame);
        _button.IsShown = true;
        _animator.Play(ComeOut, 0);
    }

    /// <summary>A press on the button lets go of the card, but still counts.</summary>
    public void Out()
    {
        _enable = false;
        if (!_holding)
            Hide();
    }

    public void Hold() => _holding = true;

    protected override void OnUpdate()
    {
        // Catches up on the hiding that Out put off during the press.
        if (_holding && _button.State != ControlState.Pressed)
        {
            _holding = false;
            Hide();
        }

        if (_cardId < 0 || !_frame.IsAlive())
        {
            // Keeps the button shown until the shrinking has played to its end, and can't bring it
            // back once hidden.
            _button.IsShown &= _animator.NormalizedTime < 1;
            return;
        }

        // The list reuses its frames, so the same frame can come to show another card.
        if (_frame.Id != _cardId)
            Out(); // the list has scrolled on
        Follow(_frame);
    }

    private static IEnumerable<MstRecommendDeckRecord> RecordsOf(long card) =>
        MasterdataManager.All<MstRecommendDeckRecord>().Where(record => record.MainUnit == card);

    private void Follow(UnitFrame frame) =>
        Transform.Position = frame.Rect.ToWorld(new Vector3(frame.Rect.Area.Center.X, frame.Rect.Area.Min.Y, 0));

    private void Hide()
    {
        // A second call would otherwise start the shrinking again.
        if (_enable || _cardId < 0)
            return;

        _cardId = -1;
        _animator.Play(GoIn);
    }

    private void Open()
    {
        _holding = false;
        // The decks are looked up before Hide, which clears _cardId.
        if (RecordsOf(_cardId).ToArray() is { Length: > 0 } records)
        {
            DialogManager.OpenModeless(new Dialog.Element(
                MstMessageEnum.DeckAutoOrganize, () => new DeckAutoRecommendDialog(records, _editManager))
            {
                ButtonGridSpacing = 120, ButtonWidth = 260,
            }.Cancel().Ok(Message.Get(MstMessageEnum.UseThisDeck)));
        }

        // Takes effect only if Out has come already; while the card is still chosen, the button
        // stays.
        Hide();
    }
}
