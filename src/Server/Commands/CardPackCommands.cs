/*
 * Starts the opening of won packs, finishes it, pays out a card choice and hands over the pack for
 * three league wins. Opening a pack goes from its place over the check that it can be opened to
 * the payment, and only then does PackOpening draw what it holds. The helper objects are built
 * anew on each call from the player's season, user and state, so nothing is kept in this class
 * between calls.
 */
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using static Qel.Shared.Protocol.ProtocolCmdAppCardPackOpenRequest;

namespace Qel.Server.Commands;

/// <summary>Packs that players win: they wait in their places until somebody opens them.</summary>
internal static class CardPackCommands
{
    public static ProtocolCmdAppCardPackBeginOpenResponse BeginOpen(Player player, ProtocolCmdAppCardPackBeginOpenRequest request) =>
        new() { ResCode = new PackSlots(player.Season, player.User).Begin(request.SlotId) ? 0 : Dispatch.Refused };

    /// <summary>The place stays listed with what it held: clients show its box.</summary>
    public static ProtocolCmdAppCardPackOpenResponse Open(Player player, ProtocolCmdAppCardPackOpenRequest request)
    {
        var (slots, opening) = (new PackSlots(player.Season, player.User), new PackOpening(player));
        // Payment stands last because the conditions stop at the first failure: an empty place or
        // a pack that can't be opened is refused before crystals or a key are taken.
        if (slots.Find(request.SlotId) is not { MstData: { } contents } pack
            || !opening.CanOpen(contents.PackId)
            || !Pay(player, slots, pack, request.openType))
        {
            return new() { ResCode = Dispatch.Refused };
        }

        pack.State = EnumCardPackState.Opened;
        return new() { LottedItems = opening.Open(contents.PackId, EnumAddType.CardPack) };
    }

    public static ProtocolCmdAppCardPackChoiceResponse Choose(Player player, ProtocolCmdAppCardPackChoiceRequest request) =>
        new PackOpening(player).Choose(request.CardId) is { } got ? new() { LottedItems = got } : new() { ResCode = Dispatch.Refused };

    public static ProtocolCmdAppLeagueGetThreeBonusResponse OpenForThreeWins(
        Player player, ProtocolCmdAppLeagueGetThreeBonusRequest request)
    {
        var wins = new ThreeWins(player.Season, player.User, player.State);
        if (!wins.IsReady)
            return new() { ResCode = Dispatch.Refused };

        var got = new PackOpening(player).Open(wins.PackId, EnumAddType.MastersLeagueThreeBonus);
        // The pack id is read before the wins are taken, and Describe runs afterwards, so the
        // reply shows what is left after the claim.
        wins.Take();
        return new() { LottedItems = got, UpdatedMastersThreeBonusData = wins.Describe() };
    }

    /// <summary>
    /// True means that the price has been paid already, so nothing may refuse after it. Waiting
    /// takes nothing and only has to be over. A way that isn't listed is refused.
    /// </summary>
    private static bool Pay(Player player, PackSlots slots, CardPackDataModel pack, OpenType way) => way switch
    {
        OpenType.TIME => slots.IsReady(pack),
        OpenType.CRISTAL => Purse.Pay(player.User, MstItemEnum.FREECRYSTAL, slots.PriceOf(pack)) is not null,
        OpenType.TICKET => PackSlots.TakeKey(player.User, RowOf(player, pack)),
        _ => false,
    };

    private static MstCardpackRecord RowOf(Player player, CardPackDataModel pack) =>
        player.Season.Rows<MstCardpackRecord>().First(row => row.Id == pack.MstData!.PackId); // filled places have one
}
