/*
 * Fills the panel for the time of entry and runs it. SetUp derives the arena from the player's
 * league place, then writes the cards, markers, player icon, entry notice and slides from it;
 * calling it again moves the same elements to their new places. From then on OnUpdate compares the
 * server's time with the deadline that SetUp has stored and has the manager kick the player out
 * once it has passed. The arrows change the page through Slide, which starts Move as a routine and
 * uses _sliding to refuse clicks until the strip has arrived.
 */
using System.Globalization;

namespace Qel.Client.App;

/// <summary>
/// While one can enter a season:
/// in which arena the player would fight by his place in the league, whether he has entered, and what awaits him.
/// </summary>
public sealed partial class RivalActiveCheck : QelElement
{
    private const float SlideSeconds = 0.3f;
    private const float SlideSpeed = 20;

    /// <summary>
    /// How far the deadline is put off after a kick-out, so that OnUpdate doesn't ask for another
    /// in the next frame.
    /// </summary>
    private static readonly TimeSpan _once = TimeSpan.FromDays(1);

    /// <summary>
    /// The largest value keeps OnUpdate quiet until SetUp has set a real deadline.
    /// </summary>
    private DateTimeOffset _kickOutTime = DateTimeOffset.MaxValue;
    private int _currentSlidePage;
    private bool _sliding;

    public void SetUp(InitParam param)
    {
        // At the opening of the season CheckEnd is ignored, and a deadline a year away keeps the
        // panel from closing itself.
        _kickOutTime = param.ForOpenCutIn ? TimeUtil.ServerTime.AddDays(365) : param.CheckEnd;
        var group = CalcEstimatedGroupByRank(param.MastersRankOrder);
        _emblemIcon.Sprite = RivalEmblemResource.Exists ? RivalEmblemResource.Instance.GetFull(group) : null;
        _emblemIcon.Enabled = _emblemIcon.Sprite is not null;
        _emblemName.Text = group == 0 ? "" : RivalUtil.GetArenaTitle(group);
        // Ids rise from the highest arena to the lowest. The id serves both as index of the card
        // and as key of the record.
        for (var id = MstRivalGroupEnum.GROUP_KING; id <= MstRivalGroupEnum.GROUP_BISHOP; id++)
        {
            var reference = _groupReferences[(int)id];
            reference.Show(id == group, MasterdataManager.Get<MstRivalGroupRecord>((long)id));
            reference.Emblem.Sprite = RivalEmblemResource.Exists ? RivalEmblemResource.Instance.GetSmall(id) : null;
            reference.Emblem.Enabled = reference.Emblem.Sprite is not null;
        }

        Mark(_expectArenaReference, group);
        // A smaller id is a higher arena, so group - 1 is the next goal. GROUP_KING has none above
        // it, and group 0 has no arena to climb from.
        _nextArenaReference.Root.IsShown = _nextArena.IsShown = group > MstRivalGroupEnum.GROUP_KING;
        if (_nextArenaReference.Root.IsShown)
        {
            Mark(_nextArenaReference, group - 1);
            _nextArenaName.Text = RivalUtil.GetArenaTitle(group - 1);
        }

        ShowPlayer(group);
        ShowEntry(group, param.ForOpenCutIn || param.EntryDone);
        ShowSlides();
    }

    public void OnClickLeftSlider() => Slide(-1);

    public void OnClickRightSlider() => Slide(1);

    protected override void OnUpdate()
    {
        if (TimeUtil.ServerTime <= _kickOutTime)
            return;

        _kickOutTime = TimeUtil.ServerTime + _once;
        RivalManager.Instance.KickOut();
    }

    /// <summary>The lowest one for who has no place yet; 0 if there is none for the place.</summary>
    private static MstRivalGroupEnum CalcEstimatedGroupByRank(long place)
    {
        if (place < 1)
            return MstRivalGroupEnum.GROUP_BISHOP;

        // Both ends of a range count, and a negative MlOrderTo leaves it open. With 1 to 100, 101
        // to 300 and 301 to -1, place 300 falls in the second and place 5000 in the third.
        var group = MasterdataManager.All<MstRivalGroupRecord>()
            .FirstOrDefault(row => row.MlOrderFrom <= place && (place <= row.MlOrderTo || row.MlOrderTo < 0));
        return (MstRivalGroupEnum)(group?.Id ?? 0);
    }

    private void Mark(ArenaMarker marker, MstRivalGroupEnum group)
    {
        marker.Root.SceneObject.SetParent(_groupReferences[(int)group].MarkLocator.SceneObject);
        foreach (var ground in marker.BackGrounds)
            ground.Color = RivalColorManager.GetRivalMainColor(group);
    }

    private void ShowPlayer(MstRivalGroupEnum group)
    {
        var user = UserDataSingleton.Instance.userData;
        _playerIcon.SceneObject.SetParent(_groupReferences[(int)group].PlayerLocator.SceneObject);
        _playerIcon.UpdateIcon(user.UserId, user.IconId, user.UploadIconUrl);
        _playerIcon.SetAnimation(true);
    }

    private void ShowEntry(MstRivalGroupEnum group, bool isDone)
    {
        // Hint and message exclude each other; a player who has entered but has no arena sees
        // neither.
        _inciteMessage.IsShown = isDone && group != 0;
        _entryRefernce.EntryHint.IsShown = !isDone;
        _entryRefernce.Text.Text = Message.Get(isDone
            ? MstMessageEnum.RivalActiveCheckEntryDone
            : MstMessageEnum.RivalActiveCheckEntryBefore);
        _entryRefernce.BackGround.Color = RivalColorManager.Parse(isDone
            ? RivalColorManager.ActiveBGColor
            : RivalColorManager.NonActiveBGColor);
    }

    private void ShowSlides()
    {
        for (var i = 0; i < _slides.Length; i++)
        {
            var image = _slides[i].Image;
            // A picture that has arrived in an earlier SetUp isn't asked for again.
            if (image.Sprite is null)
                SpriteManager.GetSprite(string.Create(CultureInfo.InvariantCulture, $"2D/Tutorial/Tutorial_Rival_0{i}"), image.Reveal);
        }

        (_currentSlidePage, _slideRoot.X) = (0, 0);
        RefreshArrows();
    }

    private void RefreshArrows()
    {
        _leftButton.IsShown = _currentSlidePage > 0;
        _rightButton.IsShown = _currentSlidePage < _slides.Length - 1;
    }

    private void Slide(int way)
    {
        var next = _currentSlidePage + way;
        // Clicks during a slide are dropped, not queued.
        if (_sliding || next < 0 || next >= _slides.Length)
            return;

        _currentSlidePage = next;
        StartRoutine(Move(_slides[next].Offset));
    }

    private IEnumerator Move(float offset)
    {
        _sliding = true;
        RefreshArrows();
        for (var seconds = 0f; seconds < SlideSeconds; seconds += Time.Delta)
        {
            // Each frame covers a share of the way that is left: at 60 frames a second a third of
            // it, so the strip starts fast and slows down. From 0.05 seconds a frame the share is
            // capped at 1, which keeps it from overshooting. A small rest may remain, so the end
            // of the routine sets the exact offset.
            _slideRoot.X = float.Lerp(_slideRoot.X, offset, Math.Clamp(Time.Delta * SlideSpeed, 0, 1));
            yield return null;
        }

        (_slideRoot.X, _sliding) = (offset, false);
    }

    /// <summary>Hiding the panel stops its routine, which then can't note the slide's end.</summary>
    protected override void OnDisabled() => _sliding = false;

    /// <param name="MastersRankOrder">The player's place in the league; 0 for none.</param>
    /// <param name="CheckEnd">Nobody can enter from then on.</param>
    /// <param name="EntryDone">He has entered.</param>
    /// <param name="ForOpenCutIn">The season opens already.</param>
    public readonly record struct InitParam(long MastersRankOrder, DateTimeOffset CheckEnd, bool EntryDone, bool ForOpenCutIn);
}
