namespace Qel.Client.App;

/// <summary>Opens at a player's name: the way to the profile, to the team, and to a copy of the deck.</summary>
public sealed partial class LeagueItemBalloon : QelElement
{
    /// <summary>Nothing of it shows, so it can be opened.</summary>
    public bool isStandBy => !_root.IsShown;

    public void Init(PlayerType playerType, UserData userData)
    {
        var display = userData.DisplayData ?? new();
        _userId = display.UserId;
        _deck = userData.Deckes is [{ } deck, ..] ? deck : null;
        _userName.Text = display.UserName;
        _teamId = display.TeamId;
        _teamButton.IsShown = _teamId > 0;
        foreach (var button in _deckCopyButtons)
            button.SetEnable(_deck is not null);
        TurnTo(playerType is PlayerType.PType_Home01 or PlayerType.PType_Home02);
        _root.IsShown = true;
        ResetTriggers();
        _animator.SetTrigger(Begin);
    }

    /// <summary>Closes it.</summary>
    public void Disable()
    {
        if (!isStandBy)
            _animator.SetTrigger(End);
    }

    /// <summary>A press beside it closes it.</summary>
    protected override void OnUpdate()
    {
        if (!isStandBy && Input.IsPressed && !IsOver(Input.PointerPosition))
            Disable();
    }

    protected override void OnLateUpdate()
    {
        if (isStandBy || _animator.State != End)
            return;

        ResetTriggers();
        _root.IsShown = false;
    }

    private bool IsOver(Vector2 point) =>
        _frame.Rect.FromScreen(point, SceneObject.GetAbove<Canvas>()?.Root.Camera) is { } place && _frame.Rect.Area.Contains(place);

    private void ResetTriggers()
    {
        _animator.ResetTrigger(Begin);
        _animator.ResetTrigger(End);
    }

    private void ShowProfile()
    {
        Disable();
        HomeDialogManager.Instance.ShowUserInfoDialog(_userId);
    }

    private void CopyDeck(int page)
    {
        if (_deck is not null && DeckCopyDialog.Copy(_deck, page))
            Disable();
    }
}
