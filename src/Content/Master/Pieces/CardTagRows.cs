using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>What cards are good for, by their numbers. Decks that are picked card by card have something of each.</summary>
internal static class CardTagRows
{
    private const int MuchHealth = 400;
    private const float FarReach = 3;
    private const int ManyFriends = 3;

    /// <summary>Damage in a second that other units seldom do.</summary>
    private const float MuchDamage = 28;

    public static IEnumerable<IMasterRecord> All() =>
    [
        .. Cards.Rows.Where(card => !card.IsBond).Select(Of),
        .. Towers.Rows.Where(tower => tower.League > 0)
            .Select(tower => new MstCardTagsRecord { Id = tower.Id, Value = tower.Code, Sptower = 1 }),
    ];

    private static MstCardTagsRecord Of(CardSheet card)
    {
        var units = Array.ConvertAll(card.Units, Units.Of);
        return new()
        {
            Id = (long)card.Id, Value = card.Id.ToString(),
            Draw = Mark(units.Any(unit => unit.Draw > 0)),
            Tank = Mark(units.Any(unit => unit.Hp >= MuchHealth && !unit.IsBuilding)),
            Flying = Mark(units.Any(unit => unit.Moves == MstActiveAreaEnum.AIR)),
            Longrange = Mark(units.Any(unit => unit.Attack?.Reach >= FarReach)),
            Attacker = Mark(units.Sum(unit => unit.Attack is { } attack ? attack.Damage / attack.Every : 0) >= MuchDamage),
            Lot = Mark(units.Length >= ManyFriends),
        };
    }

    private static int Mark(bool isTrue) => isTrue ? 1 : 0;
}
