/*
 * Runs the title's steps as routines named like the values of State, each of which ends by naming
 * the next one to the state machine. The usual way is GetGdpr, CesaGuide, TitleStart, then after
 * the tap TermsOfService, Login, WaitGetUser and WaitGetAssetBundleList, with RegisterUser,
 * WaitNimbReward and WaitSetUserName put in where they are needed. Once _isTitleEnd is set, the
 * way stops at TitleStart, which then calls Login and WaitGetUser itself as plain subroutines.
 */
using KestoBinding;
using Qel.Client.Network;
using Qel.Shared.Constants.Common;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>The steps that every player takes, in their order.</summary>
public sealed partial class TitleSequence
{
    private const string NimbUrlScheme = "zuv.nimb";

    /// <summary>So often the server may refuse the first name.</summary>
    private const int NameTries = 3;

    /// <summary>
    /// Noted in TitleStart and read in Login, where it decides whether WaitNimbReward comes before
    /// WaitGetUser.
    /// </summary>
    private bool _isNimbRewardExist;
    /// <summary>
    /// Set when RegisterUser has saved new ids, so that the login after it can report a new player.
    /// </summary>
    private bool _isRegistUser;

    /// <summary>The service has ended: players only see what is left.</summary>
    private bool _isTitleEnd;

    /// <summary>The account that the ended service has shown.</summary>
    private string _lastAccountId = "";

    /// <summary>
    /// GetGdpr comes here when the player hasn't agreed, and goes round again until there is
    /// agreement.
    /// </summary>
    private IEnumerator ResetGdpr()
    {
        _stateMachine.Next(State.GetGdpr);
        yield break;
    }

    private IEnumerator GetGdpr()
    {
        var gdpr = GdprManager.Instance;
        yield return gdpr.GetLegalModule();
        // True from the start where nothing has to be agreed to; otherwise only the answer of the
        // age dialog makes it true.
        var isAgreed = !gdpr.IsNeedUserAgree();
        if (!isAgreed)
        {
            if (gdpr.IsLegalsUpdate())
                yield return _titleView.OpenLegalsUpdateDialog();
            yield return _titleView.OpenAgeInputDialog(() => isAgreed = true);
        }

        if (isAgreed)
            gdpr.OtherFunctionStart();
        else
            gdpr.Reset();
        _stateMachine.Next(isAgreed ? State.CesaGuide : State.ResetGdpr);
    }

    private IEnumerator CesaGuide()
    {
        if (GameSetting.Lang == LanguageType.Japanese)
            yield return _titleView.CesaGuide();
        // A title built later reads this in its state machine's first state and begins at
        // TitleStart, without the steps before it.
        GdprManager.Instance.IsSettled = true;
        _stateMachine.Next(State.TitleStart);
    }

    /// <summary>
    /// ReturnToTitleStart takes this detour when TitleStart is already the current state, so that
    /// it is entered anew from another one.
    /// </summary>
    private IEnumerator TitleStartPrepare()
    {
        _stateMachine.Next(State.TitleStart);
        yield break;
    }

    private IEnumerator TitleStart()
    {
        GameSetting.UpdateForGdpr();
        GameSetting.Save();
        if (CustomScheme.Analyze())
            yield return Wait.Until(CustomScheme.IsReady);
        _isNimbRewardExist = CustomScheme.FindUrlScheme(NimbUrlScheme) is not null;
        // With _reqStart the check is left to TermsOfService, which makes it when it clears the
        // flag.
        if (!_reqStart && !_isTitleEnd)
            yield return CheckVersion();

        Audio.Bgm.Play(Audio.BgmConstants.bgm_title);
        if (!_reqStart)
            ShowOfferBanner();
        if (_isTitleEnd)
            yield return ShowRest();
        _titleView.SetTitle();
        if (_isTitleEnd)
            _titleView.ShowTitleEnd(isNewGame: !HasAccount);
        // No next state follows here: the tap, a button or the back key changes it from outside,
        // and Leave acts only while TitleStart is current.
        yield return BackKey.WaitForPush(() => Leave(State.PushBackKey));
    }

    /// <summary>In the corner that the title leaves free, as long as nobody has begun to play.</summary>
    private static void ShowOfferBanner()
    {
        QelKestoPlugin.SetBannerEffect(Kesto.BannerEffect.EffectDown);
        QelKestoPlugin.ShowBannerView(Kesto.BannerSize.SizeWide, x: 0, y: 0);
    }

    /// <summary>The server says whether this game may go on. It can also name another server, which is then asked.</summary>
    private IEnumerator CheckVersion()
    {
        var server = NetworkManager.ServerUri;
        var answer = DataManager.Instance.SendVersionCheck();
        yield return answer;
        // If the first answer changes the address from A to B, B is asked and its answer counts. A
        // further change isn't followed.
        if (NetworkManager.ServerUri != server)
        {
            answer = DataManager.Instance.SendVersionCheck();
            yield return answer;
        }

        if (answer.ResCode != (int)AppResCode.ServiceClosed)
            yield break;

        _isTitleEnd = true;
        // HasAccount and ShowRest need the ids now, since no tap loads them on this way.
        NetworkManager.LoadIds();
    }

    /// <summary>Once for each account, as a refused one would be asked for without end.</summary>
    private IEnumerator ShowRest()
    {
        if (!HasAccount || _lastAccountId == NetworkManager.AccountId)
            yield break;

        // Noted before the login, because a refusal begins TitleStart anew and must already find
        // it here.
        _lastAccountId = NetworkManager.AccountId;
        yield return Login();
        yield return WaitGetUser();
    }

    private IEnumerator TermsOfService()
    {
        _titleView.StartTap();
        if (_reqStart)
        {
            // Left set, it would make OnUpdate start the game again at the next TitleStart.
            _reqStart = false;
            yield return CheckVersion();
        }

        if (_isTitleEnd)
        {
            _stateMachine.Next(State.TitleStart);
            yield break;
        }

        if (!HasAccount)
        {
            // Stays false if the dialogs close without calling back, and then the title begins
            // anew.
            var isAgreed = false;
            yield return _titleView.OpenNewPlayerDialogs(() => isAgreed = true);
            if (!isAgreed)
            {
                ReturnToTitleStart();
                yield break;
            }

            _titleView.OpenGraphicSpecSettingDialog();
            yield return GraphicSpecSetting.Instance.PlayScene();
            AppBoot.ApplyQuality(); // the device may have been found too slow for it
        }

        _stateMachine.Next(State.Login);
    }

    private IEnumerator Login()
    {
        // Stands before the account check, so the banner also goes when registration comes first.
        QelKestoPlugin.CloseBanner();
        if (!HasAccount)
        {
            _stateMachine.Next(State.RegisterUser);
            yield break;
        }

        var login = DataManager.Instance.Login(reply => AttributionUtil.Start(reply?.Country, _isRegistUser));
        yield return login;
        var isBanned = login.Reply is { Ban: > 0 };
        // A ban shows its messages even with a refused login; a refusal without a ban opens none
        // here. Both then lead back to the title.
        if (isBanned || !login.IsRefused)
            yield return TitleView.OpenLoginMessages(isBanned, login.Reply?.Messages);
        if (isBanned || login.IsRefused)
        {
            ReturnToTitle();
            yield break;
        }

        _titleView.Id = NetworkManager.FriendCode;
        // ShowRest is the caller then and goes on itself, so the state must stay TitleStart.
        if (_isTitleEnd)
            yield break;

        if (NativeUtil.AllowArMode() && NativeUtil.IsCameraPermissionNotDetermined())
            NativeUtil.RequestCameraPermission();
        _stateMachine.Next(_isNimbRewardExist ? State.WaitNimbReward : State.WaitGetUser);
    }

    private IEnumerator RegisterUser()
    {
        var account = DataManager.Instance.Send(() => new ProtocolCmdRegisterUserRequest { Platform = Native.Device.GetPlatform() });
        yield return account;
        // Empty ids must not be saved: HasAccount would stay false, and Login would send the
        // player back here.
        if (account is { IsRefused: false, Reply: { AccountId.Length: > 0, Uuid.Length: > 0, TransferId: { } transferId } ids })
        {
            NetworkManager.SaveIds(ids.AccountId, ids.Uuid, transferId);
            _isRegistUser = true;
            _stateMachine.Next(State.Login);
        }
        else
        {
            yield return GiveUp(account.ResCode);
        }
    }

    private IEnumerator WaitNimbReward()
    {
        if (CustomScheme.FindUrlScheme(NimbUrlScheme) is { } link)
        {
            var reward = DataManager.Instance.SendNimbRewardRequest(link);
            yield return reward;
            // Removed whatever the server answered, so the same link isn't sent again at the next
            // login.
            CustomScheme.RemoveUrlScheme(link);
            // Only these codes open a dialog; after any answer the player goes on.
            if ((ServiceResCode)reward.ResCode
                is (>= ServiceResCode.NimbServerConnectionError and <= ServiceResCode.NimbRewardInternalError)
                or ServiceResCode.NimbRewardCampDouble
                or (>= ServiceResCode.NimbRewardCampMaxReached and <= ServiceResCode.NimbRewardInviteMax))
            {
                yield return TitleView.OpenErrorNimbRewardDialog(reward.ResCode);
            }
        }

        _stateMachine.Next(State.WaitGetUser);
    }

    private IEnumerator WaitGetUser()
    {
        yield return Wait.Until(() => MasterdataManager.Instance.IsFinished);
        // The code stays Success unless the request calls back with a refusal.
        var (data, code) = (DataManager.Instance, Success);
        yield return _isTitleEnd
            ? (IEnumerator)data.SendEndGetUserData(refusal => code = refusal)
            : data.SendGetUserData(updateUserData: true, refusal => code = refusal);
        if (code < 0 || data.User is null)
        {
            yield return GiveUp(code);
            yield break;
        }

        if (data.NimbRewards is { Count: > 0 })
            yield return TitleView.OpenGetNimbRewardDialog();
        data.InitSettingId();
        if (!_isTitleEnd)
        {
            _stateMachine.Next(string.IsNullOrEmpty(data.User?.DisplayData?.UserName)
                ? State.WaitSetUserName
                : State.WaitGetAssetBundleList);
        }
    }

    /// <summary>Nobody types a name here: the first one is the same for all.</summary>
    private IEnumerator WaitSetUserName()
    {
        // Begins as refused so that the loop is entered. Three refusals use up tries 0, 1 and 2;
        // the fourth look finds 3 < 3 false and leaves with isRefused still true.
        var (tries, isRefused) = (0, true);
        while (isRefused && tries++ < NameTries)
        {
            isRefused = false;
            yield return DataManager.Instance.SendSetUserName(Message.Get(MstMessageEnum.DefaultUserName), () => isRefused = true);
        }

        if (isRefused)
        {
            yield return GiveUp(Refused);
            yield break;
        }

        yield return DataManager.Instance.SendGetUserData();
        _stateMachine.Next(State.WaitGetAssetBundleList);
    }

    private IEnumerator WaitGetAssetBundleList()
    {
        yield return TutorialManager.StopDownload();
        // Download doesn't come back when it leaves for the loading scene, so the steps below run
        // only if it had nothing to bring, or after the tutorial's way.
        yield return TutorialManager.IsFinished() ? Download(_titleView.StartAnimation) : DownloadForTutorial();
        yield return _titleView.StartAnimation();
        yield return LoadNext();
    }

    /// <summary>
    /// ReturnToTitle has already chosen the next state, so callers must end after this without
    /// naming another.
    /// </summary>
    private static IEnumerator GiveUp(int code)
    {
        yield return DataManager.Front.Tell(ServerNotice.ServerError, code);
        ReturnToTitle();
    }
}
