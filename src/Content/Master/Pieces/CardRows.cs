/*
 * Builds the master rows for cards and for the groups of units they place, out of the static
 * tables of sheets, towers, texts and ability groups. A card row points to its deploy row through
 * DeployId, so both come out of the same pass over a sheet. CardOf and TowerCardOf each start from
 * Told, which fills in texts, picture and release dates, and then set what is particular to their
 * kind. Names and texts are found by id with First, so a sheet or tower without its entry stops
 * the build with an exception.
 */
using Qel.Shared.Master;

namespace Qel.Content.Master.Pieces;

/// <summary>Rows of cards and of the groups that they place.</summary>
internal static class CardRows
{
    /// <summary>A computer whose clock has lost its time may be many years behind, and the shop always needs cards.</summary>
    private static readonly DateTime _release = new(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Nobody will see it.</summary>
    private static readonly DateTime _never = new(2999, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The list is complete when it is returned, and is built anew on each call. Towers with league
    /// 0 get no card. Ability groups are numbered by position, the first being id 1 and GROUP1, so
    /// inserting one in the middle renumbers all that follow. These ids share the deploy table with
    /// those taken from cards and must stay clear of them.
    /// </summary>
    public static IEnumerable<IMasterRecord> All() =>
    [
        .. Cards.Rows.SelectMany(Of),
        .. Towers.Rows.Where(tower => tower.League > 0).Select(TowerCardOf),
        .. Abilities.Groups.Select((units, index) => DeployOf(index + 1, $"GROUP{index + 1}", units)),
    ];

    /// <summary>
    /// Works only for ids that have a sheet of their own; First throws for others.
    /// </summary>
    public static Text NameOf(MstCardEnum card) => NameOf(Cards.Rows.First(sheet => sheet.Id == card));

    /// <summary>That of its first unit, as a rule.</summary>
    private static Text NameOf(CardSheet sheet)
    {
        // The sheet needs at least one unit, and that unit's role is looked up even when the
        // card's text brings its own name. MOUSETEAM is called Wind-up Mouse Parade by its text,
        // while MOUSE has no name there and takes that of its unit.
        var role = Cast.Of(sheet.Units[0]);
        return CardTexts.Of(sheet.Id).Name ?? (role.Name, role.English);
    }

    /// <summary>
    /// Gives a card's rows in one run. A sheet with a single tutorial variant yields four: the
    /// shared deploy row, the card, the variant's card, and the variant's own deploy row.
    /// </summary>
    private static IEnumerable<IMasterRecord> Of(CardSheet sheet)
    {
        // Comes once per sheet, outside the loop, because the card and its variants outside
        // tutorials all point to this row.
        yield return DeployOf((int)sheet.Id, sheet.Id.ToString(), sheet.Units);
        // The sheet's own id goes first, then its variants, so a card without variants still
        // passes through the loop once.
        foreach (var id in UnitRows.VariantsOf(sheet.Id).Prepend(sheet.Id))
        {
            // The sheet stays the same for each id, so price, rarity and texts of a variant follow
            // those of the base card.
            yield return CardOf(sheet, id);
            if (IsOfTutorial(id))
                yield return DeployOf((int)id, id.ToString(), sheet.Units, [.. sheet.Units.Select(UnitRows.InTutorial)]);
        }
    }

    /// <summary>Lessons look for their units by ids of their own.</summary>
    private static bool IsOfTutorial(MstCardEnum card) => card.ToString().EndsWith(UnitRows.OfTutorial, StringComparison.Ordinal);

    /// <summary>
    /// The pattern and the activation time always come from the base units, even when variants are
    /// given to fill the unit ids. The variants must therefore match the units in number and order,
    /// as the Select in Of ensures. Three soldiers give pattern 3 and time 1; a single building
    /// gives pattern 1 and time 2. An empty group would fail at the first unit.
    /// </summary>
    private static MstDeployRecord DeployOf(int id, string code, MstUnitEnum[] units, MstUnitEnum[]? variants = null) => new MstDeployRecord
    {
        Id = id, Value = code, DeployPatternId = units.Length, ActivateTime = Units.Of(units[0]).IsBuilding ? 2 : 1,
    }.Fill("Unit{0}Id", (variants ?? units).Cast<object>());

    /// <summary>
    /// Makes the row of a card or of one of its variants. What depends on id is the row's id and
    /// Value, its deploy row, its page and its dates; the rest comes from the sheet.
    /// </summary>
    private static MstCardRecord CardOf(CardSheet sheet, MstCardEnum id)
    {
        // The first unit speaks for the whole card: its type and the name of its draw line are
        // read from here, whatever stands in the later places.
        var unit = Units.Of(sheet.Units[0]);
        // Must come before the other assignments, since Told sets the release dates that are
        // replaced below for variants and bonds. The name is the base card's, so variants share
        // its picture too, and only Value tells them apart.
        var card = Told(CardTexts.Of(sheet.Id), NameOf(sheet), id.ToString());
        card.Id = (long)id;
        // A card whose first unit is a building counts as a building even if other units come with
        // it.
        card.CardType = unit.IsBuilding ? MstCardTypeEnum.BUILDING : MstCardTypeEnum.UNIT;
        card.Rarity = (int)sheet.Rarity;
        card.Cost = sheet.Cost;
        // Has to agree with Of, which writes a separate deploy row only for tutorial ids. Another
        // kind of variant that pointed to its own id would refer to a row that is not made here.
        card.DeployId = (int)(IsOfTutorial(id) ? id : sheet.Id);
        card.ReleaseRank = (int)sheet.League;
        card.Bonds = sheet.IsBond ? 1 : 0;
        card.StrongIcon = 1;
        card.WeakPointIcon = 2;
        // Only the base card of a sheet that isn't a bond has a page; variants and bonds keep
        // null.
        card.WebUrl = id == sheet.Id && !sheet.IsBond ? PageOf(card.Id) : null;
        // Variants fight in tutorials and raids only, and nobody can get units of teams yet.
        if (id != sheet.Id || sheet.IsBond)
            card.PreviewTime = card.ReleaseTime = card.CraftTime = _never;
        // A draw number of zero means that the unit has no draw, and the path text stays unset.
        // The draw's name and description come from CardTexts instead, so a unit that gains a draw
        // here also needs those two texts there.
        if (unit.Draw > 0)
            card._drawLinePath = CardTexts.LineOf(Draws.Of(unit.Draw).Line).Japanese;
        // Each pattern has a place for a number, and the two lists are passed in the order of the
        // sheet. Both are empty by default.
        return card
            .Fill("StrongCast{0}Id", sheet.StrongAgainst.Cast<object>())
            .Fill("WeakPointCast{0}Id", sheet.WeakAgainst.Cast<object>());
    }

    /// <summary>
    /// Towers have no sheet, so neither cost nor deploy row is set. Their dates stay as Told gives
    /// them, which means released.
    /// </summary>
    private static MstCardRecord TowerCardOf(TowerSheet tower)
    {
        // The name comes from the cast, matched by id. A tower with a league but without a role
        // there throws.
        var role = Cast.Towers.First(role => role.Id == tower.Id);
        // The tower's number is cast to the card enum because texts are keyed by it. Value is the
        // tower's code, not the enum's name. A tower with a league therefore needs an entry in the
        // tower texts under the same number, or the lookup throws.
        var card = Told(CardTexts.Of((MstCardEnum)tower.Id), (role.Name, role.English), tower.Code);
        card.Id = tower.Id;
        card.CardType = MstCardTypeEnum.TOWER;
        // Towers carry no rarity of their own, so all get the same one.
        card.Rarity = (int)MstRarityEnum.R;
        card.ReleaseRank = (int)tower.League;
        card.WebUrl = PageOf(card.Id);
        return card;
    }

    /// <summary>A card with its texts; its picture is named after it.</summary>
    private static MstCardRecord Told(CardText text, Text name, string code) => new()
    {
        Value = code, ImageName = ImageNameOf(name),
        PreviewTime = _release, ReleaseTime = _release, CraftTime = _release,
        _name = name.Japanese, _deployName = name.Japanese,
        _goodPointTitleText = CardTexts.GoodTitle.Japanese, _goodPointText = text.Good.Japanese,
        _weekPointTitleText = CardTexts.WeakTitle.Japanese, _weekPointText = text.Weak.Japanese,
        _flavorTitleText = CardTexts.StoryTitle.Japanese, _flavorText = text.Story.Japanese,
        _drawName = text.DrawName?.Japanese, _drawFlavorText = text.Draw?.Japanese,
    };

    /// <summary>Follows the address of the game's first page.</summary>
    private static string PageOf(long card) => $"?card={card}";

    /// <summary>
    /// Keeps only the letters A to Z in either case: Wind-up Mouse Parade becomes
    /// WindupMouseParade. Changing an English name thus changes the picture that the card asks for,
    /// and two names that differ only in spaces, digits or marks ask for the same one.
    /// </summary>
    private static string ImageNameOf(Text name) => string.Concat(name.English.Where(char.IsAsciiLetter));
}
