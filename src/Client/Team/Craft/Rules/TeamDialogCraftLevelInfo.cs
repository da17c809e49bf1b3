/*
 * Lists all levels of the machine in a scrolling grid, marks the team's own and shows the team's
 * power above. Initialize supplies the levels, and the grid's callback fills a row from them by
 * index. Beside that, the info button opens a balloon, and a touch block that is shown along with
 * it closes it again.
 */
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>Tovrin on each of his levels: how strong a team has to be for it, and which pots it brings.</summary>
public sealed class TeamDialogCraftLevelInfo : DialogContents
{
    private readonly EndlessGrid<TeamCraftLevelInfoCat> _grid;
    private readonly Label _teamPower = new() { Font = Fonts.Head };
    private readonly OvButton _informationButton = new(Art.IconInfo, ButtonLook.RoundSky) { Width = 52, Height = 52 };
    private readonly Panel _informationBalloon;
    /// <summary>
    /// Its negative stretch makes it reach beyond the dialog, so a tap beside the balloon counts
    /// even there.
    /// </summary>
    private readonly OvButton _touchBlock = new() { Stretch = -2000, With = [new HitArea()], IsShown = false };
    private readonly Animator _balloonAnimator = new() { States = PartStates.Usual with { Start = "loop01" } };
    private IReadOnlyList<MstCraftmachineRecord> _cats = [];
    private int _current;

    public TeamDialogCraftLevelInfo()
    {
        // The callback reads _cats and _current when a row is filled, not now, so Initialize can
        // replace both later.
        _grid = new(() => new TeamCraftLevelInfoCat(), (row, i) => row.Initialize(_cats[i], _cats[i].Lv == _current))
        {
            FillsWidth = true, Spacing = new(0, 8), Grow = 1,
        };
        _informationBalloon = new()
        {
            Anchor = Anchor.UpperRight, X = -40, Y = -122, Width = 560, Height = 118,
            Back = Art.Balloon, IsShown = false, With = [_balloonAnimator],
            Children =
            [
                new Label(Words.Of("チームみんなの リーグポイントを たすと、チームの 力に なります。力が つくと トブリンが そだちます。"))
                {
                    Stretch = new Border(26, 14, 26, 18), Font = Fonts.Body, Fit = (15, 22), Alignment = Anchor.MiddleCenter, Wraps = true,
                },
            ],
        };
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Width = 980, Height = 600, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Height = 52, Gap = 8, Align = Align.Center, Pack = Align.End,
                    Children = [new Label(Words.Of("チームの力")) { Font = Fonts.Strong }, _teamPower, _informationButton],
                },
                _grid,
            ],
        };
        Add(_touchBlock);
        Add(_informationBalloon);
    }

    private enum BalloonAnimState
    {
        In,
        Out,
        Max,
    }

    public void Initialize(TeamTopData teamData)
    {
        _teamPower.Text = $"{teamData.BasicData?.Power}{Message.Get(MstMessageEnum.TeamPowerPt)}";
        _cats = MasterdataManager.All<MstCraftmachineRecord>();
        // Any gap on the way to the machine leads to id 0, and an id without a record to level 0.
        _current = MasterdataManager.Get<MstCraftmachineRecord>(teamData.BasicData?.Craftmachine?.Id ?? 0)?.Lv ?? 0;
        // Set after _cats and _current, because rows filled from here on read both.
        _grid.MaxItemCount = _cats.Count;
        // Takes levels to be listed from 1 upwards: level 3 focuses index 2. Level 0 would give -1
        // and is raised to the first row.
        _grid.Focus(Math.Max(0, _current - 1));
    }

    public void ShowInformation()
    {
        // Also true while the balloon is still going out, so a tap at that time doesn't start it
        // anew.
        if (_informationBalloon.IsShown)
            return;

        (_touchBlock.IsShown, _informationBalloon.IsShown) = (true, true);
        Play(BalloonAnimState.In);
    }

    public void HideInformation()
    {
        // The block goes at once, so the dialog can be used again while the balloon is still
        // fading. The balloon itself must stay shown until its animation has ended.
        _touchBlock.IsShown = false;
        StartRoutine(Hide());

        IEnumerator Hide()
        {
            Play(BalloonAnimState.Out);
            // Lets a frame pass before the time is read; otherwise the finished "in" animation
            // could be taken for the end of this one.
            yield return null;
            yield return Wait.Until(() => _balloonAnimator.NormalizedTime >= 1);
            _informationBalloon.IsShown = false;
        }
    }

    protected override void OnAwake()
    {
        _informationButton.Clicked += ShowInformation;
        _touchBlock.Clicked += HideInformation;
    }

    private void Play(BalloonAnimState state) => _balloonAnimator.Play(state == BalloonAnimState.In ? "in01" : "out01", 0);
}
