/*
 * Shows the team's unlocked units in pages of sixteen icons and leads from a held icon to feeding
 * that unit. Initialize must run first: it wires the icons, keeps the unlocked units and tells the
 * scroller the number of pages. OnChangePageAction then fills the same icons for the page asked
 * for. Holding an icon opens the unit's info, whose Ok starts Feed, where the amount is chosen,
 * and after it Confirm, which hands unit and amount to TeamManager. Each step is opened on top of
 * the dialog before it.
 */
using System.Globalization;
using Qel.Client.App.Sequence.Home.Team;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>The units that the team raises together. Who has food can give it to them.</summary>
public sealed class TeamDialogBondsUnit : DialogContents
{
    /// <summary>
    /// Two rows of eight. It is the size of the icon pool and also the step from one page to the
    /// next.
    /// </summary>
    private const int MaxPageShowCount = 16;
    private const int Columns = 8;

    /// <summary>
    /// Made once and used again for each page: turning the page only changes which unit an icon
    /// shows, or hides it.
    /// </summary>
    private readonly TeamBondsUnitIcon[] _iconList = [.. Enumerable.Range(0, MaxPageShowCount)
        .Select(_ => new TeamBondsUnitIcon { IsShown = false })];
    private readonly ListScroller _listScroller;
    private readonly Label _materialCount = new() { Font = Fonts.Title };
    private TeamUnitData[] _possessions = [];

    public TeamDialogBondsUnit()
    {
        (Width, Height) = (1190, 650);
        Array.ForEach(_iconList, icon => icon.Init(TeamBondsUnitIcon.IconType.ReinforceTeamUnit));
        // Built after the icons' Init, because the cell size is taken from the first icon, with
        // some room added for the gaps.
        _listScroller = new()
        {
            Sheet = new Engine.Grid
            {
                Columns = Columns, CellSize = new(_iconList[0].Width + 8, _iconList[0].Height + 34),
                Align = Anchor.MiddleCenter, Children = _iconList,
            },
        };
        Layout = new Column
        {
            Padding = WindowLook.Page, Gap = 8, Align = Align.Stretch,
            Children =
            [
                new Row
                {
                    Height = 62, Gap = 8, Pack = Align.End, Align = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            Back = Art.NightTag, Height = 56, Padding = new Border(18, 4, 22, 6),
                            Gap = 8, Align = Align.Center,
                            Children = [new Image(Art.IconBait) { Width = 42, Height = 42 }, _materialCount],
                        },
                        new OvButton(Art.IconFilter, ButtonLook.RoundSky, OnClickFilterButton),
                    ],
                },
                _listScroller,
            ],
        };
    }

    public enum DialogType
    {
        TeamInfo,
        BondsUnitReinforce,
    }

    /// <param name="teamUnits">Those that are still locked are left out.</param>
    /// <param name="dialogType">From where the player comes. It looks the same everywhere.</param>
    public void Initialize(List<TeamUnitData>? teamUnits, DialogType dialogType = DialogType.BondsUnitReinforce)
    {
        foreach (var icon in _iconList)
        {
            // The icons outlive a call, so the old click callbacks go first; otherwise a second
            // Initialize would leave two tap sounds on a click.
            icon.UnitFrame.ClearButtonCallback();
            // A hold opens the info, a click only makes the sound. The frame is passed and not a
            // unit, since the icon's unit changes with the page.
            icon.UnitFrame.SetHoldCallback(_ => OnUnitFrameButton(icon.UnitFrame));
            icon.UnitFrame.AddButtonCallback(_ => Audio.Se.Play(Audio.SeConstants.se_tap), UnitFrame.TouchState.Click);
        }

        // Must be set before the scroller is started, because OnChangePageAction reads it. A null
        // list gives an empty array and so no pages.
        _possessions = [.. teamUnits?.Where(unit => unit.IsUnlock) ?? []];
        // Rounds up: 16 units give (16 + 15) / 16 = 1 page, 17 give 2 and none gives 0.
        _listScroller.Init((_possessions.Length + MaxPageShowCount - 1) / MaxPageShowCount, OnChangePageAction);
        _materialCount.Text = HomeDataManager.GetEnergyCount().ToString(CultureInfo.InvariantCulture);
    }

    public void OnChangePageAction(int pageIndex)
    {
        for (var place = 0; place < _iconList.Length; place++)
        {
            // Place 3 of page 1 takes unit 16 + 3 = 19. Past the end this is null, so with 20
            // units the places from 4 on are hidden there.
            var unit = _possessions.ElementAtOrDefault(pageIndex * MaxPageShowCount + place);
            _iconList[place].IsShown = unit is not null;
            if (unit is not null)
                _iconList[place].Show(unit);
        }
    }

    /// <summary>Tells more about a unit, which can be fed from there.</summary>
    public void OnUnitFrameButton(UnitFrame unitFrame)
    {
        Audio.Se.Play(Audio.SeConstants.se_tap);
        var units = _iconList.Where(icon => icon.UnitFrame == unitFrame).Select(icon => icon.BondsUnitData);
        // Without an icon for this frame, or without a unit in it, nothing opens; only the sound
        // has been played.
        if (units.FirstOrDefault() is not { } unit)
            return;

        var info = new Dialog.Element<UnitInfoDialog>("", () => new UnitInfoDialog())
        {
            ContentsInit = contents =>
            {
                contents.Init(unit);
                HomeDataManager.CheckLevelUpForTeamUnit(unit, out _, out var canLevelUp);
                // The last value is what the unit still lacks for the next level: with 30 of 100
                // it is 70.
                contents.SetReinforceBondsUnitButtonInfo(canLevelUp, HomeDataManager.GetEnergyCount(), unit.NextExp - unit.DispExp);
            },
        };
        OpenDialogNestModeless(info.SetButton(new Dialog.DialogButtonElement
        {
            Type = Dialog.ButtonType.Ok, DontCreate = true,
            CallBack = _ =>
            {
                // Shown is read on the press, not while the dialog is being described. Feed opens
                // its question on top of the info, not of this list.
                info.Shown.StartRoutine(Feed(info.Shown, unit));
                return false;
            },
        }));
    }

    /// <summary>There is nothing to choose from yet.</summary>
    public void OnClickFilterButton()
    {
    }

    private static IEnumerator Feed(DialogContents below, TeamUnitData unit)
    {
        var question = new Dialog.Element<TeamDialogBondsUnitReinforce>(
            MstMessageEnum.BondsUnitReinforceTitle, () => new TeamDialogBondsUnitReinforce())
        {
            ContentsInit = contents => contents.Initialize(unit.UnitId, unit.DispExp, unit.NextExp, HomeDataManager.GetEnergyCount()),
        };
        return below.OpenDialogNest(question.Cancel().Ok(_ =>
        {
            // The counter starts from 0, and its limit is 0 too for a player without food, so an
            // amount of nothing can get here.
            if (question.Shown.UsePoint < 1)
                ModelessManager.ShowMessage(MstMessageEnum.TeamUnitInvalidUseEnergy);
            else
                question.Shown.StartRoutine(Confirm(question.Shown, unit, question.Shown.UsePoint));
            return false;
        }));
    }

    private static IEnumerator Confirm(DialogContents below, TeamUnitData unit, int amount)
    {
        // Both are shown already.
        var card = MasterdataManager.Get<MstCardRecord>(unit.UnitId)!;
        var bait = MasterdataManager.Get<MstItemRecord>((long)MstItemEnum.BONDSUNITBAIT)!;
        var question = new Dialog.Element<ComItemUseConfirm>(MstMessageEnum.BondsUnitReinforceTitle, () => new ComItemUseConfirm())
        {
            ContentsInit = contents => contents.InitializeEnergyConfirm(
                card, bait, unit.DispExp, unit.NextExp, amount, HomeDataManager.GetEnergyCount()),
        };
        return below.OpenDialogNest(question.Cancel().Ok(_ =>
        {
            // No count and no unit is changed in this class; what follows from the Ok is up to
            // TeamManager.
            if (TeamManager.Exists)
                TeamManager.Instance.PlayTeamUnitReinforceEffect(unit, amount);
            return true;
        }));
    }
}
