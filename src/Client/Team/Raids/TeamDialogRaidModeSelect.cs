/*
 * Presents one raid difficulty and starts a single battle in it. The constructor builds the window
 * and requests all the emblems; Init must then supply the data, which it also keeps for the two
 * buttons. The mission button opens a list over this window, while the battle button asks the
 * server for a room. Only when that succeeds does the search start, after which the windows are
 * closed and BattleButtonEvent tells the opener.
 */
using Qel.Shared.Constants.SubjugationDef;
using Qel.Shared.Subjugation;

namespace Qel.Client.App;

/// <summary>A raid of one difficulty: how it is won, what else can be done in it, and the way into the battle.</summary>
public sealed class TeamDialogRaidModeSelect : DialogContents
{
    private const int Logos = 3;

    private readonly RaidStamina _stamina = new();
    private readonly Image _character = new() { Stretch = 8, PreserveAspect = true, Enabled = false };
    private readonly Label _winCondition = new() { Font = Fonts.Lead, Height = 76, Wraps = true, Fit = (15, 27) };
    private readonly Image[] _difficultyLogos = [.. Enumerable.Range(0, Logos).Select(MakeLogo)];
    private readonly Label _clearText = new(Words.Of("クリア！")) { Font = Fonts.Label };
    private readonly Row _clearImage;
    private DifficultyData? _difficulty;

    public TeamDialogRaidModeSelect()
    {
        Width = 920;
        _clearImage = new Row
        {
            Anchor = Anchor.UpperLeft, X = 14, Y = -14, Back = Art.NightTag, Height = 46,
            Padding = new Border(16, 2, 18, 5), Align = Align.Center, Children = [_clearText],
        };
        Layout = new Row
        {
            Padding = WindowLook.Page, Gap = 24, Align = Align.Stretch,
            Children =
            [
                new Panel { Width = 330, Height = 390, Children = [new Image(Art.Glade) { Stretch = 0 }, _character, _clearImage] },
                new Column
                {
                    Grow = 1, Gap = 8, Align = Align.Stretch, Pack = Align.Center,
                    Children =
                    [
                        new Row
                        {
                            Gap = 16, Align = Align.Center, Pack = Align.Center,
                            Children = [new Panel { Width = 110, Height = 110, Children = _difficultyLogos }, _stamina],
                        },
                        new Words("勝ちの じょうけん") { Font = Fonts.Caption }, _winCondition,
                        new OvButton(Message.Get(MstMessageEnum.Mission), ButtonLook.Sky, OnOpenMission) { Icon = Art.IconMission },
                        new OvButton(Words.Of("ひとりで いどむ"), ButtonLook.Gold, () => StartRoutine(OnSingleBattle()))
                        {
                            Icon = Art.IconRival, Height = 84,
                        },
                    ],
                },
            ],
        };
    }

    /// <summary>The search for the battle has begun.</summary>
    public event Action? BattleButtonEvent;

    public void Init(SubjugationInfo info, DifficultyData difficultyData, MstCardRecord? rewardCard)
    {
        _difficulty = difficultyData;
        // The rule is reached in two steps, from the details record to its BattleRuleId and from
        // there to the rule's name. A missing details record gives id 0, and a missing rule or
        // name leaves the text empty.
        var rule = MasterdataManager.Get<MstSubjugationDetailsRecord>(difficultyData.DetailsId)?.BattleRuleId ?? 0;
        _winCondition.Text = MasterdataLocalizer.Localize(MasterdataManager.Get<MstBattleRuleRecord>(rule)?.Name) ?? "";
        if (rewardCard is not null)
            SpriteManager.GetCardWhole(rewardCard.ImageName ?? "", rewardCard.CardType, _character.Reveal);
        _stamina.Show(info.StaminaCrnt, info.StaminaMax);
        // Difficulty counts from 1 and the logos from 0, so difficulty 2 shows the logo at index
        // 1, which is Emblem_Raid02. A value outside 1 to 3 shows none.
        for (var i = 0; i < _difficultyLogos.Length; i++)
            _difficultyLogos[i].IsShown = i == difficultyData.Difficulty - 1;
        // The tag appears for every status but None; only Complete turns its text gold.
        _clearImage.IsShown = difficultyData.ClearStatus != SubjugationClearStatus.None;
        _clearText.Color = difficultyData.ClearStatus == SubjugationClearStatus.Complete ? Inks.Gold : Color.White;
    }

    private static Image MakeLogo(int index)
    {
        var logo = new Image { Stretch = 0, PreserveAspect = true, Enabled = false };
        SpriteManager.GetSprite($"2D/Team/TeamRaid/Emblem_Raid{index + 1:D2}", logo.Reveal);
        return logo;
    }

    private IEnumerator OnSingleBattle()
    {
        // The deck is read when the button is pressed, so a choice made since the window opened
        // counts.
        var entry = ProtocolHome.Instance.RequestRaidCreateRoom(
            _difficulty?.DetailsId ?? 0, singleBattle: true, (sbyte)HomeDataManager.Instance.SelectedDeck());
        yield return entry;
        // Without a reply there is nothing to start, so the window stays open and the button can
        // be pressed again.
        if (entry.Reply is null)
            yield break;

        if (entry.IsRefused)
        {
            ModelessManager.ShowMessage(entry.Refusal);
            yield break;
        }

        // The search has to start before the event is raised: the raid page answers the event by
        // waiting until the matching state is None, and would come back at once if nothing had
        // begun. No yield stands between here and the event, so the routine still reaches it
        // although its own window is closed on the way.
        HomeMatcihngManager.Instance.StartRaidRoomMatch();
        DialogManager.ForceCloseAll();
        BattleButtonEvent?.Invoke();
    }

    /// <summary>
    /// The list opens over this window and takes its missions from the difficulty given to Init;
    /// without one it gets null and shows its empty text.
    /// </summary>
    private void OnOpenMission() => OpenDialogNestModeless(
        new Dialog.Element<TeamDialogRaidMission>(MstMessageEnum.Mission, () => new TeamDialogRaidMission())
        {
            ContentsInit = contents => contents.Initialize(_difficulty?.MissionDataList),
        });
}
