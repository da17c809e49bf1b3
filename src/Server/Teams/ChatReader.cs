/*
 * Turns the stored messages of a team into what one member's client shows. Read takes the team's
 * messages after a given number and sends each through Show, which first settles the text in the
 * reader's language and then fills in or hides the attached contents. Their state is asked from
 * the server's offers, gifts, support calls, rooms and stored battles at each reading. Show writes
 * into the Data of the message that it gets and returns that same object.
 */
using System.Globalization;
using Qel.Shared.Chat;
using Qel.Shared.Constants.ResCode;
using Qel.Shared.Constants.TeamDef;
using Qel.Shared.Master;
using Qel.Simulation;

namespace Qel.Server;

/// <summary>Shows a team's messages as one of its members gets them: in his language, and as things stand now.</summary>
internal sealed class ChatReader(Player reader, TeamMember member)
{
    private readonly GameServer _server = reader.Server;

    public List<MsgData> Read(long after) => [.. _server.Chat.List(member.TeamId, after).Select(Show)];

    private MsgData Show(TeamMessage message)
    {
        var data = message.Data!;
        // Sentence.None keeps the text as it stands. Any other sentence is a format whose {0}, {1}
        // and so on take the names of the mentions, in their order.
        data.Msg = message.Sentence == Sentence.None ? data.Msg : string.Format(
            CultureInfo.InvariantCulture, message.Sentence.In(reader.Language), [.. (message.Mentions ?? []).Select(NameOf)]);
        switch (data.MsgContentsData)
        {
            case JoinRequestData request:
                var offer = _server.Offers.Find(request.Idx); // its number may have gone to somebody else's
                request.Msg = data.Msg;
                // A missing offer compares as unequal too, so it also shows as canceled.
                request.Status = offer?.OfferUserId == data.UserId ? offer.Status : (int)TeamOfferStatusDef.Canceled;
                break;
            case DeckShareData deck:
                deck.Comment = data.Msg;
                break;
            // Status 0 means that nothing keeps the reader from opening it, 1 that he already has,
            // 2 any other obstacle.
            case GiftSendData gift:
                (gift.Idx, gift.Status) = (data.Idx, Gifts.FindObstacle(reader, member, data) switch
                {
                    null => 0,
                    AppResCode.AlreadyOpenedGift => 1,
                    _ => 2,
                });
                break;
            case SupportData support:
                data.Hide = _server.SupportCalls.Describe(data, support, reader.Language) ? 0 : 1;
                break;
            case RoomMatchData room:
                // Null is the good case here: the message is shown if Find returns null, and
                // hidden if it returns anything else.
                data.Hide = _server.Rooms.Find(room.RoomId, out _) is null ? 0 : 1;
                break;
            case ReplayInfoData replay:
                Show(data, replay);
                break;
        }

        return data;
    }

    /// <summary>A battle that would take another course today can't be seen any more.</summary>
    private void Show(MsgData data, ReplayInfoData replay)
    {
        replay.Comment = data.Msg;
        replay.ReplaySupportInfo = _server.StoredBattles.FindHelpers(replay.ReplayInfo!.BattleId); // these messages have one
        replay.ReplayInfo = _server.Computers.Translate(reader.Language)(replay.ReplayInfo);
        var isReplayable = _server.StoredBattles.IsReplayable(
            replay.ReplayInfo.BattleId, _server.MasterData.LogicMasterHash, DavarudEdOreZodiru.RuleVersion);
        data.Hide = isReplayable ? 0 : 1;
    }

    /// <summary>
    /// A computer's name comes in the reader's language, so it goes before the name kept in the
    /// mention. The profile is loaded only if both are missing.
    /// </summary>
    private object NameOf(Mention mention) => mention.Kind switch
    {
        MentionKind.Player => _server.Computers.Find(mention.Id, reader.Language)?.UserName
            ?? mention.Name ?? _server.ProfileOf(mention.Id, reader.Language).UserName,
        MentionKind.Card => Localize(reader.Season.Rows<MstCardRecord>().FirstOrDefault(row => row.Id == mention.Id)?._name),
        MentionKind.League => Localize(reader.Season.Rows<MstLeagueIdRecord>().FirstOrDefault(row => row.Id == mention.Id)?.Name),
        _ => Localize(mention.Name),
    } ?? "";

    private string Localize(string? name) => reader.Season.Localize(name, reader.Language);
}
