/*
 * Sends the player's name, profile, stamps, deck, settings and training to the server, and asks
 * for his records. Each call wraps its request in a lambda, hands it to data.Send and returns the
 * ServerCall, while answers reach the caller through callbacks. The debug calls return a coroutine
 * instead, which sends the change and then loads the player anew into data.User. Name and profile
 * share one handler that speaks up on a refusal and nothing else.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Protocol;
using static Qel.Shared.Constants.ResCode.CommonResCode;

namespace Qel.Client.App;

/// <summary>What the player calls himself, plays with and trains.</summary>
public static class ProfileCommands
{
    extension(DataManager data)
    {
        // The error action runs on Refused alone. Success and other codes pass in silence, so
        // silence is no proof that the name was taken.
        public ServerCall<ProtocolCmdAppSetUserNameResponse> SendSetUserName(string userName, Action? error = null) =>
            data.Send(() => new ProtocolCmdAppSetUserNameRequest { Name = userName }, reply => Tell(reply, error));

        public ServerCall<ProtocolCmdAppSetUserProfileResponse> SendSetUserProfile(ProfileType type, string str, Action? error = null) =>
            data.Send(() => new ProtocolCmdAppSetUserProfileRequest { Type = type, Value = str }, reply => Tell(reply, error));

        public ServerCall<ProtocolCmdAppSetStampDeckResponse> SendSetStampDeck(List<StampDeckData> stampDecks) =>
            data.Send(() => new ProtocolCmdAppSetStampDeckRequest { StampDecks = stampDecks });

        // The callback is passed as ended and may get null, so the caller has to check. One flag
        // steers both the connecting display and the touch block.
        public ServerCall<ProtocolCmdAppUserGetRecordsResponse> UserGetRecords(
            bool showConnect, Action<ProtocolCmdAppUserGetRecordsResponse?>? callback = null) =>
            data.Send(
                () => new ProtocolCmdAppUserGetRecordsRequest(),
                dispConnecting: showConnect, enableTouchBlock: showConnect, ended: callback);

        /// <summary>Asks where the player's own picture can be put.</summary>
        public ServerCall<ProtocolCmdAppGetIconUploadUrlResponse> SendGetIconUploadUrlRequest() =>
            data.Send(() => new ProtocolCmdAppGetIconUploadUrlRequest());

        /// <summary>Shows the picture that was just put there.</summary>
        public ServerCall<ProtocolCmdAppSetUserIconResponse> SendSetUserIconRequest() =>
            data.Send(() => new ProtocolCmdAppSetUserIconRequest());

        // The lambda holds the caller's array, not a copy, so changing cardIds afterwards may
        // change what is sent.
        public ServerCall<ProtocolCmdAppSetDeckResponse> SendSetDeck(
            int deckId, int towerId, int[] cardIds,
            Action<ProtocolCmdAppSetDeckResponse>? callBack = null, bool showConnect = true) => data.Send(
            () => new ProtocolCmdAppSetDeckRequest { DeckId = deckId, TowerId = towerId, CardIds = cardIds }, callBack,
            dispConnecting: showConnect, enableTouchBlock: showConnect);

        // The id alone doesn't say what is trained; ReinforceType does. The result code isn't
        // handed on, so the caller has only the card, which may be null, and the level-up flag to
        // go by.
        public ServerCall<ProtocolCmdAppUserReinforceResponse> SendRequestCardLevelUp(
            long id, Action<CardData?, bool>? callback = null) => data.Send(
            () => new ProtocolCmdAppUserReinforceRequest { ReinforceType = ReinforceType.Card, TargetId = id },
            reply => callback?.Invoke(reply.AfterCard, reply.IsLevelUp), Adopt.Quietly);

        // Shares request and response types with cards: id 5 means tower 5 here, and the result is
        // read from AfterTower.
        public ServerCall<ProtocolCmdAppUserReinforceResponse> SendRequestTowerLevelUp(
            long id, Action<TowerData?, bool>? callback = null) => data.Send(
            () => new ProtocolCmdAppUserReinforceRequest { ReinforceType = ReinforceType.Tower, TargetId = id },
            reply => callback?.Invoke(reply.AfterTower, reply.IsLevelUp), Adopt.Quietly);

        // The setting is sent even when getOnlyNowSetting is true.
        public ServerCall<ProtocolCmdAppUserGameSettingResponse> SendUserGameSettingRequest(
            GameSettingModel setting, bool getOnlyNowSetting, Action<ProtocolCmdAppUserGameSettingResponse>? callback = null) =>
            data.Send(
                () => new ProtocolCmdAppUserGameSettingRequest { GetOnlyNowSetting = getOnlyNowSetting, GameSetting = setting },
                callback);

        /// <summary>For the debug tools.</summary>
        public IEnumerator SendSetCard(CardData[] cards) =>
            data.SetAndReload(data.Send(() => new ProtocolCmdAppSetCardRequest { Cards = cards }));

        /// <summary>For the debug tools.</summary>
        public IEnumerator SendSetTower(TowerData[] towers) =>
            data.SetAndReload(data.Send(() => new ProtocolCmdAppSetTowerRequest { Towers = towers }));

        // Takes the set request as a plain IEnumerator, so cards and towers can share it.
        private IEnumerator SetAndReload(IEnumerator setting)
        {
            // The change has to go first, or the reload would bring back the old cards or towers.
            yield return setting;
            // With Adopt.Nothing the callback itself stores the player, and keeps the one already
            // known if the answer brings none.
            yield return data.Send(
                () => new ProtocolCmdAppUserDataRequest(), reply => data.User = reply.UserData ?? data.User, Adopt.Nothing);
        }
    }

    /// <summary>
    /// Takes the base response type, so one handler fits replies of different calls.
    /// </summary>
    private static void Tell(ProtocolCmdAppResponse reply, Action? error)
    {
        if (reply.ResCode == Refused)
            error?.Invoke();
    }
}
