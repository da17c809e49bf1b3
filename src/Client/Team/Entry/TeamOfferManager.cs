using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Protocol;
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>The team that the player has asked to join, or what has become of that.</summary>
public sealed partial class TeamOfferManager : QelElement
{
    private long _offerId;

    public TeamOfferManager(ProtocolCmdAppTeamGetOfferListResponse rawData) => Show(rawData);

    /// <summary>The player has taken his request back.</summary>
    public event Action? OfferCancelEvent;

    /// <summary>Nobody has answered the player's request yet.</summary>
    public static bool IsPending(ProtocolCmdAppTeamGetOfferListResponse? offers) =>
        offers is { IsPossibleOffer: false, OfferData.Status: (int)TeamOfferStatusDef.None };

    /// <summary>What has become of a request that isn't pending.</summary>
    public static string WriteOutcome(ProtocolCmdAppTeamGetOfferListResponse offers) => (TeamOfferStatusDef?)offers.OfferData?.Status switch
    {
        TeamOfferStatusDef.Denied => Message.Get(MstMessageEnum.TeamOfferDeniedNotification),
        TeamOfferStatusDef.Canceled => Message.Get(MstMessageEnum.TeamOfferCanceledNotification),
        _ => Words.Of("チームへの もうしこみは ありません。\n「ランキング」か「さがす」から えらんでみよう！"),
    };

    public void Show(ProtocolCmdAppTeamGetOfferListResponse rawData)
    {
        foreach (var former in SceneObject.Children.ToArray())
            former.Destroy();
        Add<Element>(IsPending(rawData) && rawData.OfferTeamData is { } team
            ? MakeRequest(rawData.OfferData!.OfferId, team) // it is pending
            : new Label(WriteOutcome(rawData)) { Stretch = 20, Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Wraps = true });
    }

    private Column MakeRequest(long offerId, OutlineTeamData team)
    {
        _offerId = offerId;
        var row = new TeamRankingItem(_ => OnInfoButton());
        row.Init(isMyTeam: false, team, order: -1, forOfferCancel: true);
        return new()
        {
            Stretch = 0, Gap = 16, Align = Align.Stretch,
            Children = [new Words("このチームの へんじを 待っています。") { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter }, row],
        };
    }

    private void OnInfoButton() => StartRoutine(OfferCancel());

    /// <summary>What the server has of it then is shown anew, also if it didn't listen.</summary>
    private IEnumerator OfferCancel()
    {
        var isSure = false;
        var question = new Dialog.Element(MstMessageEnum.TeamOfferCancelTitle, MstMessageEnum.TeamOfferCancelMessage);
        yield return this.ShowTeamWindow(question.Cancel().Ok(_ => isSure = true));
        if (!isSure)
            yield break;

        yield return DataManager.Instance.SendTeamOfferCancel(_offerId);
        OfferCancelEvent?.Invoke();
    }
}
