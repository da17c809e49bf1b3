/*
 * Offers the player's current lesson, starts its tutorial battle, and afterwards reports the
 * result and moves on to the next lesson. InitGymInfo sets the lesson and the total, and must run
 * before ShowGymResult, which relies on both. A tap and the end of a result both lead to
 * OpenDialog, and from there ToTutorial prepares the battle and loads the game scene. The result
 * comes back through the static fields of TutorialManager.
 */
using Qel.Shared.Constants.BattleDef;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>The way to the next lesson, and back from it to its story and rewards. It is there until the last one is done.</summary>
public sealed partial class GymInfoButton : QelElement
{
    private readonly Func<bool> _checkInput;
    /// <summary>
    /// The lesson on offer, or -1 for none. While a result is shown it can already be the next one,
    /// so ShowGymResult keeps the played lesson in a local.
    /// </summary>
    private long _curGymId = -1;
    private int _maxGymNum;
    /// <summary>
    /// Null until ShowGymResult sets it, so a window opened by a tap before that reports to nobody.
    /// </summary>
    private Action<bool>? _infoDialogCb;

    private static MstGymRecord? GymOf(long id) => id > 0 ? MasterdataManager.Get<MstGymRecord>(id) : null;

    public void InitGymInfo()
    {
        _curGymId = TutorialManager.GetCurrentGymId();
        GymButton.IsShown = _curGymId > 0;
        if (!GymButton.IsShown)
            return;

        // With 11 rows the total is 10. The lower bound keeps an empty or missing table at 0
        // instead of -1.
        _maxGymNum = Math.Max((MasterdataManager.Get<MstGymRecord>().Records?.Length ?? 0) - 1, 0); // one row is no lesson
        if (GymOf(_curGymId) is { } gym)
        {
            ShowNumber(gym.OrderId);
            SetRewardIcon();
        }

        _animClearEff.Play("loop01", 0);
    }

    public void ShowGymDialog()
    {
        if (_checkInput())
            StartRoutine(OpenDialog());
    }

    /// <summary>Reports how the lesson has ended, and tells what comes of it.</summary>
    /// <param name="callback">Hears whether the player goes on to the next one.</param>
    public IEnumerator ShowGymResult(Action<bool> callback)
    {
        _infoDialogCb = callback;
        // The lesson and its result are read before anything is awaited, because ClearParam is
        // called further down.
        var gymId = TutorialManager.GetCurrentGymId();
        var winStatus = StatusOf(TutorialManager.BattleTutorialResult);
        var call = DataManager.Instance.SendGymComplete(gymId, winStatus);
        yield return call;
        var user = call.IsRefused ? null : call.Reply?.UpdatedUserData;
        // Whether the lesson counts as passed is decided by the player's record in the reply, not
        // by the local result. A refused call leaves no record, so the same lesson is offered
        // again.
        var cleared = user?.Gyms?.Any(gym => gym.GymId == gymId) == true;
        if (call.IsRefused)
        {
            yield return call.TellRefusal();
        }
        else
        {
            if (winStatus == WinState.Win)
                AttributionUtil.EventTrackingAdvancedTutorial(gymId);
            yield return PlayGymDrama(gymId, cleared);
            yield return ShowRewardGet(call.Reply?.RewardItems ?? [], user);
        }

        TutorialManager.ClearParam();
        // This must come before GoOn, which looks at _curGymId to see whether a lesson is left.
        if (cleared)
            PlayNextTutorialEffect();
        yield return GoOn(cleared ? GymOf(gymId) : null);
        yield return null;
    }

    /// <summary>
    /// The player has the home side, so a visitor's win is his defeat. Any result not named here is
    /// sent as Invalid.
    /// </summary>
    private static WinState StatusOf(BtlLogicEnum.BATTLE_RESULT result) => result switch
    {
        BtlLogicEnum.BATTLE_RESULT.Result_HomeWin => WinState.Win,
        BtlLogicEnum.BATTLE_RESULT.Result_VisitorWin => WinState.Lose,
        BtlLogicEnum.BATTLE_RESULT.Result_Draw => WinState.Draw,
        _ => WinState.Invalid,
    };

    /// <summary>After a lesson that was passed, its pictures open in the middle of the story.</summary>
    private static IEnumerator PlayGymDrama(long gymId, bool cleared)
    {
        // Without a story the pictures are skipped too, since they wait for a tag inside it.
        if (GymOf(gymId) is not { } gym || Play(cleared ? gym.SuccessDrama : gym.FailureDrama) is not { } story)
        {
            yield return null;
            yield break;
        }

        if (cleared)
        {
            yield return story.WaitForTag(gym.Tagname ?? "");
            var isOpen = true;
            // The callback ends the wait below once the pictures are closed. A lesson may have one
            // picture or two, so null and empty names are dropped.
            TutorialManager.ShowPicture(
                gym.Title ?? "",
                new[] { gym.Image, gym.Image2 }.OfType<string>().Where(image => image.Length > 0),
                () => isOpen = false);
            yield return Wait.Until(() => !isOpen);
            yield return null;
        }

        yield return story.WaitForFinished();
    }

    /// <summary>Null if there is no such story.</summary>
    private static DramaController? Play(long drama) => drama > 0 && MasterdataManager.Get<MstTutorialDramaRecord>(drama) is { } row
        ? DramaManager.Instance.Play(Enum.TryParse<MstTutorialDramaEnum>(row.Value, out var story) ? story : MstTutorialDramaEnum.INVALID)
        : null;

    /// <summary>
    /// A pack is opened, and everything else handed over.
    /// The player's record is adopted also if there is nothing to show.
    /// </summary>
    private static IEnumerator ShowRewardGet(List<ItemModel> rewards, UserData? user)
    {
        // A single AUTOCARDPACK in the list suppresses this window for all the rewards, not just
        // for the pack.
        if (rewards.Count > 0 && !rewards.Exists(reward => reward.ItemType == MstItemTypeEnum.AUTOCARDPACK))
        {
            yield return SpecialPerformanceManager.Instance.ShowItemGet(new()
            {
                ItemList = rewards, Title = Message.Get(MstMessageEnum.ItemGet),
            });
        }
        if (user is not null)
            DataManager.Instance.CheckUpdateUserData(user);
        // Open receives the whole list, even an empty one, and only after the player's record has
        // been adopted.
        yield return CardPackOpenManager.Instance.Open(rewards);
        yield return null;
    }

    /// <summary>Offers the next lesson, or the same one again.</summary>
    private IEnumerator GoOn(MstGymRecord? cleared)
    {
        // No lesson is left, so no window will open to report the choice, and the waiting caller
        // is told here.
        if (_curGymId <= 0)
        {
            _infoDialogCb?.Invoke(false);
            yield break;
        }

        if (cleared is not null && Play(cleared.NextDrama) is { } story)
            yield return story.WaitForFinished();
        yield return OpenDialog();
    }

    private void PlayNextTutorialEffect()
    {
        // With 10 lessons, clearing the 9th gives 10 and the button shows 10/10. Clearing the 10th
        // gives 11, which hides the button and makes GoOn stop.
        var next = TutorialManager.LastClearedGymOrder + 1;
        if (next > _maxGymNum)
        {
            GymButton.IsShown = false;
            _curGymId = -1;
            return;
        }

        _curGymId = TutorialManager.GetGymIdFromOrderNo(next);
        ShowNumber(next);
        SetRewardIcon();
        _animClearEff.Play("change01", 0);
    }

    private void SetRewardIcon()
    {
        // The cells are reused from lesson to lesson, so a card left showing would overlap the
        // item that follows it. If the lesson has no reward row, or one of another type, all three
        // stay hidden.
        foreach (var cell in (Element[])[_rewardItem, _rewardCard, _rewardCardPack])
            cell.IsShown = false;
        if (MasterdataManager.All<MstGymRewardRecord>().FirstOrDefault(row => row.GymId == _curGymId) is not { } reward)
            return;

        var type = (MstItemTypeEnum)reward.ItemType;
        if (type is MstItemTypeEnum.ITEM or MstItemTypeEnum.CARD)
        {
            var cell = new MstItemUIInitializer
            {
                ItemUI = _rewardItem, ItemUIRoot = _rewardItem.SceneObject,
                CardUI = _rewardCard, CardUIRoot = _rewardCard.SceneObject,
            };
            cell.SetUI(type, reward.ItemId, 1);
        }
        else if (type is MstItemTypeEnum.CARDPACK or MstItemTypeEnum.AUTOCARDPACK
            && MasterdataManager.Get<MstCardpackRecord>(reward.ItemId) is { } pack)
        {
            // The pack's cell appears only when its icon is delivered, so no empty picture is seen
            // before.
            SpriteManager.Instance.GetItemTreasureIcon(
                pack, isBig: false, icon => (_rewardCardPack.Sprite, _rewardCardPack.IsShown) = (icon, true));
        }
    }

    private IEnumerator OpenDialog()
    {
        Audio.Se.Play(Audio.SeConstants.se_tap);
        // Only the start button sets this, so closing the window in another way reports false and
        // leaves the player at home.
        var starts = false;
        var window = new Dialog.Element<TutDialogMissionInfo>(MstMessageEnum.BeginnerMission, () => new TutDialogMissionInfo())
        {
            ContentsInit = contents => contents.Init(_curGymId, _maxGymNum),
        };
        yield return DialogManager.OpenModal(
            window.Cancel().Ok(Message.Get(MstMessageEnum.ButtonLabelStart), _ => starts = true, "se_fix_01"));
        // The callback hears the choice before the battle is prepared, because ToTutorial ends by
        // loading another scene.
        _infoDialogCb?.Invoke(starts);
        if (starts && GymOf(_curGymId) is { } gym)
            yield return ToTutorial((MstBtltutInitparamEnum)gym.Battle);
    }

    private static IEnumerator ToTutorial(MstBtltutInitparamEnum index)
    {
        TutorialManager.IsGym = true;
        TutorialManager.BattleTutorialIndex = index;
        // The last result is wiped so that ShowGymResult can't report it for this battle.
        TutorialManager.BattleTutorialResult = default;
        if (!ServerMediator.Exists)
            Scenes.Place(new ServerMediator().SceneObject);
        var mediator = ServerMediator.Instance.Create(GAME_MODE.Normal, VS_STATE.Vs_Pvc, BattleType.NONE);
        yield return mediator.Init();
        // The bridge carries the prepared mediator and modes over to the game scene, so it has to
        // be stored before LoadGame. The current page is saved before leaving for the same reason.
        SequenceManager.Instance.SetTemporaryObject(new BattleBridge
        {
            ServerMediator = mediator, GameMode = GAME_MODE.Normal, BattleMode = BATTLE_MODE.Battle_1vs1, VsState = VS_STATE.Vs_Pvc,
        });
        HomeMultiSceneManager.SaveNowPage();
        SequenceManager.Instance.LoadGame();
    }
}
