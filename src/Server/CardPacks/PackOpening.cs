using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>Opens packs for a player. Some let him choose a card first, and give nothing until then.</summary>
internal sealed class PackOpening(Season season, UserData user, PlayerState state, Missions missions)
{
    private readonly Belongings _belongings = new(season, user);
    private readonly PackDraw _draw = new(season, user.DisplayData!.LeagueId, new Random());

    public PackOpening(Player player) : this(player.Season, player.User, player.State, player.Missions)
    {
    }

    private bool AwaitsChoice => user.ChoiceData is { Opend: 0 };

    /// <summary>One choice has to be made before the next one is offered.</summary>
    public bool CanOpen(long packId) => Find(packId) is { } pack && (pack.ChoiceId == 0 || !AwaitsChoice);

    /// <returns>What the player has got; nothing yet from a pack with a choice.</returns>
    public List<ItemModel> Open(long packId, EnumAddType reason)
    {
        var pack = Find(packId)!; // asked for before
        if (season.Rows<MstCardpackChoiceRecord>().FirstOrDefault(row => row.Id == pack.ChoiceId) is not { } choice)
            return Give(packId, reason);

        user.ChoiceData = new() { CardpackId = packId, CardIdList = _draw.Offer(choice) };
        state.ChoiceReason = reason;
        return [];
    }

    /// <summary>Gives a reward of any kind. Clients look for a pack beside what was in it.</summary>
    public List<ItemModel> Give(MstItemTypeEnum type, long id, int count, EnumAddType reason) => type == MstItemTypeEnum.AUTOCARDPACK
        ? [new() { ItemType = type, ItemId = (int)id, ItemCount = count, Tag = reason }, .. Open(id, reason)]
        : [.. _belongings.Give(type, id, count, reason)];

    /// <summary>Null if the card isn't one of those that can be chosen.</summary>
    public List<ItemModel>? Choose(long cardId)
    {
        if (!AwaitsChoice || user.ChoiceData is not { CardIdList: { } offered } choice || !offered.Contains(cardId))
            return null;

        choice.Opend = 1;
        var copies = PackContents.Find(choice.CardpackId)?.In(user.DisplayData!.LeagueId).Choice?.Max ?? 1;
        return
        [
            .. _belongings.GiveCard(cardId, copies, EnumAddType.ChoiceCardpack),
            .. Give(choice.CardpackId, state.ChoiceReason, cardId),
        ];
    }

    private MstCardpackRecord? Find(long packId) => season.Rows<MstCardpackRecord>().FirstOrDefault(row => row.Id == packId);

    private List<ItemModel> Give(long packId, EnumAddType reason, long chosen = 0)
    {
        missions.Count(MstMissionClearTypeEnum.Packs);
        return PackContents.Find(packId) is not { } contents ? [] :
        [
            .. _draw.Items(contents).SelectMany(lot => _belongings.Give(lot.Item, lot.Count, reason)),
            .. _draw.Cards(contents, chosen).SelectMany(lot => _belongings.GiveCard(lot.CardId, lot.Count, reason)),
        ];
    }
}
