namespace Qel.Simulation;

/// <summary>Takes orders to place a card. Its units come in the next cycle that is computed.</summary>
internal static unsafe class Placement
{
    private const int UnitsPerPlacement = 16;

    /// <summary>A card at a grid cell, as battles without a server order it.</summary>
    public static OrderResult AtCell(in Battle battle, int team, int registId, int cardId, int x, int z)
    {
        if (battle.Master.Cards[cardId] is not { } card)
            return OrderResult.UnknownCardOrUnit;
        if (UnitsPlaced(battle, team, registId) > 0)
            return OrderResult.Accepted;

        var side = OpenCells.FootprintOf(battle, card);
        var position = new OpenCells(battle, team, card).Nearest(OpenCells.Centre(battle, team, side, x, z));
        return At(battle, team, registId, card, position);
    }

    /// <summary>A card at a place of the field. What its player can pay from the hand costs MP, all else is free.</summary>
    public static OrderResult At(in Battle battle, int team, int registId, CardTraits card, PointData position)
    {
        if (!HasRoom(battle, team, card.Deploy.Units.Length))
            return OrderResult.NoFreeSlot;

        var isPaid = IsPlayable(battle, team, card, out var place);
        if (isPaid)
            Pay(battle, team, card, place);
        Reserve(battle, team, registId, card, position)->cost = (byte)(isPaid ? card.Row.cost : 0);
        return OrderResult.Accepted;
    }

    /// <summary>A card that costs nothing, whatever is in the hand.</summary>
    public static void ForFree(in Battle battle, int team, int registId, CardTraits card, PointData position)
    {
        if (HasRoom(battle, team, card.Deploy.Units.Length))
            Reserve(battle, team, registId, card, position);
    }

    /// <summary>
    /// A card has to be in the hand and paid for, as nobody judges that before. The server may also order the units of a
    /// card one by one; then they come in any case, and the card is paid with the first.
    /// </summary>
    public static OrderResult FromServer(
        in Battle battle, int team, int registId, int unitNo, int cardId, int unitId, PointData position, ushort gridX, ushort gridZ)
    {
        if (battle.Master.Cards[cardId] is not { } card || (unitId > 0 && battle.Master.Units[unitId] is null))
            return OrderResult.UnknownCardOrUnit;
        if (!HasRoom(battle, team, unitId > 0 ? 1 : card.Deploy.Units.Length))
            return OrderResult.NoFreeSlot;

        var placed = UnitsPlaced(battle, team, registId);
        if (placed > 0 && unitId <= 0)
            return OrderResult.Accepted;
        if (!IsPlayable(battle, team, card, out var place) && unitId <= 0)
            return OrderResult.NotPlayable;
        if (placed == 0 && place >= 0)
            Pay(battle, team, card, place);
        if (unitId <= 0)
            position = new OpenCells(battle, team, card).Nearest(position);
        var reserve = Reserve(battle, team, registId, card, position);
        reserve->cost = (byte)(placed == 0 ? card.Row.cost : 0);
        reserve->unitNo = unitNo > 0 ? unitNo : reserve->unitNo + placed;
        reserve->cardGridX = gridX;
        reserve->cardGridZ = gridZ;
        if (unitId > 0)
            (reserve->unitID, reserve->spawnNum) = ((ushort)unitId, 1);
        return OrderResult.Accepted;
    }

    /// <summary>A little of the price may be missing, as the player's client was a moment ahead.</summary>
    private static bool IsPlayable(in Battle battle, int team, CardTraits card, out int place)
    {
        place = Hand.PlaceOf(battle, team, card.Id);
        return place >= 0 && battle.Player(team)->mana >= card.Row.cost - battle.Rule.shortcostBorder;
    }

    private static void Pay(in Battle battle, int team, CardTraits card, int place)
    {
        battle.Player(team)->mana -= card.Row.cost;
        Bookkeeping.CardPlayed(battle, team, card);
        Hand.Play(battle, team, place);
    }

    private static DispositionReserve* Reserve(in Battle battle, int team, int registId, CardTraits card, PointData position)
    {
        var slot = OldestSlot(battle, team);
        var reserve = battle.Placements(team) + slot;
        var (x, z) = OpenCells.CellAt(battle, team, OpenCells.FootprintOf(battle, card), position);
        *reserve = new()
        {
            isReserve = true,
            playerType = Side.Player(team),
            spawnNum = (sbyte)card.Deploy.Units.Length,
            cardID = (ushort)card.Id,
            registerID = registId,
            unitNo = NumberOf(team, registId),
            pos = position,
            cardGridX = x,
            cardGridZ = z,
        };
        battle.Kept->PlacedAt[team * GlobalConstants.DISPOSITION_RESERVE_NUM_MAX + slot] = battle.Kept->RunCycles;
        return reserve;
    }

    /// <summary>
    /// Number of a placement's first unit. It follows from the order alone, so that units keep their numbers when the
    /// battle is computed again with a late order before them.
    /// </summary>
    private static int NumberOf(int team, int registerId) =>
        ((int)Side.Player(team) + 1 << 27) + (registerId & 0x7FFFFF) * UnitsPerPlacement;

    /// <summary>
    /// The client reads placements for some time after their units have come, so the oldest is used again first; −1 when
    /// all still wait.
    /// </summary>
    private static int OldestSlot(in Battle battle, int team)
    {
        var placements = battle.Placements(team);
        var placedAt = battle.Kept->PlacedAt + team * GlobalConstants.DISPOSITION_RESERVE_NUM_MAX;
        var oldest = -1;
        for (var i = 0; i < GlobalConstants.DISPOSITION_RESERVE_NUM_MAX; i++)
        {
            if (placements[i].cardID == 0)
                return i;
            if (!placements[i].isReserve && (oldest < 0 || placedAt[i] < placedAt[oldest]))
                oldest = i;
        }
        return oldest;
    }

    /// <summary>Units that an order has brought already: one that comes twice must not bring its card twice.</summary>
    private static int UnitsPlaced(in Battle battle, int team, int registId)
    {
        var units = 0;
        for (var i = 0; i < GlobalConstants.DISPOSITION_RESERVE_NUM_MAX; i++)
        {
            var reserve = battle.Placements(team) + i;
            if (reserve->cardID != 0 && reserve->registerID == registId)
                units += reserve->unitID > 0 ? 1 : battle.Master.Cards[reserve->cardID]!.Deploy.Units.Length;
        }
        return units;
    }

    /// <summary>Whether so many units have slots beside those that are still to come.</summary>
    private static bool HasRoom(in Battle battle, int team, int units)
    {
        var free = 0;
        for (var i = 0; i < GlobalConstants.UNITBASE_NUM_MAX; i++)
            free += battle.Units(team)[i].unitNo > 0 ? 0 : 1;
        for (var i = 0; i < GlobalConstants.DISPOSITION_RESERVE_NUM_MAX; i++)
            free -= battle.Placements(team)[i].isReserve ? battle.Placements(team)[i].spawnNum : 0;
        return free >= units && OldestSlot(battle, team) >= 0;
    }
}
