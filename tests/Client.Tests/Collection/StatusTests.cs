/*
 * Checks the lines that cards and their draws tell about themselves, in wording, icons, growth and
 * number format. The constructor loads the master tables and sets the localizer, a player of level
 * 35 and English, all of which the lines depend on. The collectors give lines for a card and a
 * level. Write turns a line into the short text used in the cases, and LinesOf flattens the lines
 * of both collectors with those nested in them.
 */
using System.Text.RegularExpressions;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.User;

namespace Qel.Client.Tests;

/// <summary>What cards say about themselves.</summary>
public sealed class StatusTests : World
{
    private const int HighestLevel = 20;

    private readonly MasterTables _rows = MasterTables.Load();

    public StatusTests()
    {
        MasterdataManager.Fill(_rows.Get);
        MasterdataLocalizer.Instance = new LocalizeText.Localizer();
        // The tower's case expects this level as the strength of its minions.
        UserDataSingleton.Instance.userData.SetUserData(new UserData { DisplayData = new() { Level = 35 } });
        GameSetting.Lang = LanguageType.English;
    }

    [Theory]
    [InlineData(LanguageType.Japanese, @"^[^A-Za-z{}_]+$")]
    [InlineData(LanguageType.English, @"^[\x20-\x7e×–]+$")]
    public void Every_card_tells_whole_lines_in_both_languages(LanguageType language, string words)
    {
        GameSetting.Lang = language;
        Assert.All(MasterdataManager.All<MstCardRecord>(), card =>
        {
            Assert.True(UnitStatusCollector.GetCardStatusList(card.Id, 5).Count >= 3, card.Value);
            // The two must agree: a card that draws has at least four such lines, and another card
            // has fewer.
            Assert.Equal(card.IsDraw(), DrawStatusCollector.GetDrawStatusList(card.Id, 5).Count >= 4);
            Assert.All(LinesOf(card.Id, 5), line =>
            {
                // MP is taken out because the Japanese pattern allows no Latin letters. That
                // pattern also refuses braces and underscores, so an unfilled placeholder or a raw
                // key fails. The English one allows × and – for sizes such as 4×3 and ranges such
                // as 14–84.
                Assert.Matches(words, Regex.Replace(line.Label!, "MP", ""));
                Assert.Matches(words, line.Text);
            });
        });
    }

    [Fact]
    public void Every_kind_of_line_has_its_sign()
    {
        var signs = Assets.Find<SpriteSheet>("2D/Item/UnitStatus01")!;
        // The icon's name is built from the row, so a new kind of line needs a picture with that
        // name in the sheet.
        Assert.All(MasterdataManager.All<MstStatusTypeRecord>(), type => Assert.NotNull(signs.Find("Icon_UnitStatus01_" + type.IconName)));
    }

    /// <summary>A celebration lays the lines of two levels side by side.</summary>
    [Fact]
    public void Neighbouring_levels_tell_the_same_and_each_figure_becomes_what_it_promised()
    {
        foreach (var card in MasterdataManager.All<MstCardRecord>())
        {
            var lines = LinesOf(card.Id, 1);
            for (var level = 1; level < HighestLevel; level++)
            {
                var next = LinesOf(card.Id, level + 1);
                // Type and label are compared first, because Zip pairs by position and drops what
                // is left over in the longer list.
                Assert.Equal(lines.Select(line => (line.Type, line.Label)), next.Select(line => (line.Type, line.Label)));
                // The value promised at one level must be the value told at the next: Health 420
                // +30 has to be followed by 450.
                Assert.All(
                    lines.Zip(next).Where(pair => pair.First.IsGrowParam),
                    pair => Assert.Equal(pair.First.NextParam, pair.Second.Param));
                lines = next;
            }

            // After the loop these are the lines of the highest level, where nothing may promise
            // growth.
            Assert.All(lines, line => Assert.Equal((false, "", ""), (line.IsGrowParam, line.NextParam, line.ParamDiff)));
        }
    }

    /// <summary>
    /// Each piece between commas must be among the card's lines, which may include others. The draw
    /// cases below compare the whole list in its order instead.
    /// </summary>
    [Theory]
    [InlineData(MstCardEnum.ALICE, "Health 420 +30, Damage 33 +3, Attacks every 1.1 s, Targets Ground and air, Reach 3.5, Speed Normal, Ready after 1 s")]
    [InlineData(MstCardEnum.TRUMPSWORD, "Health 161 +11, Damage 23 +2, Attacks every 1 s, Targets Ground, Reach Near, Speed Normal, How many come 3, Ready after 1 s")]
    [InlineData(MstCardEnum.KIBITU, "Chipmunk Chief: strength Level 5 +1, Chipmunk Chief: number 1, Clockwork Pup: strength Level 5 +1, Clockwork Pup: number 3, Ready after 1 s")]
    [InlineData(MstCardEnum.SIKIDISDRAW, "Health 350 +25, Stops lines for 8 s")] // the area's own time is told as such
    [InlineData(MstCardEnum.PANDORABOX, "Damage when it falls 784 +56, Effect radius 3")]
    [InlineData(MstCardEnum.LAMPGENIE, "Growing damage 14–84 +1–6")]
    [InlineData(MstCardEnum.FRANKEN, "Health while down 403 +29, Gets up after 5 s, Times it gets up 1")]
    [InlineData((MstCardEnum)50002, "Minions' strength Level 35, Minions at a time 2")]
    public void Cards_tell_their_figures(MstCardEnum card, string lines) =>
        Assert.All(lines.Split(", "), line => Assert.Contains(line, UnitStatusCollector.GetCardStatusList((long)card, 5).Select(Write)));

    [Theory]
    [InlineData(MstCardEnum.ALICE, "Reach 6, Line damage 154 +11, Damage to towers 77 +5, Lines 3, First line after 4 s, Next lines after 12 s")]
    [InlineData(MstCardEnum.ABE, "Reach 7, Lasts for 6 s, Lines 3, First line after 4 s, Next lines after 12 s")]
    [InlineData(MstCardEnum.KAGUYA, "Reach 6, Line damage 58 +5, Damage to towers 28 +2, Times it works 8, Effect size 4×3, Lines 3, First line after 5 s, Next lines after 13 s")]
    [InlineData(MstCardEnum.DJINN, "Reach 6, Growing damage 19–58 +2–5, Growing, on towers 19–58 +2–5, Lines 2, First line after 6 s, Next lines after 15 s")]
    [InlineData(MstCardEnum.LAKSHMI, "Reach 6, Lines 3, First line after 4 s, Next lines after 12 s, Further lines +1, Shortens charging by 70%")]
    [InlineData(MstCardEnum.MOUSE, "")]
    public void Draws_tell_their_figures(MstCardEnum card, string lines) =>
        Assert.Equal(lines, string.Join(", ", DrawStatusCollector.GetDrawStatusList((long)card, 5).Select(Write)));

    /// <summary>Two friends that call each other would be told for ever.</summary>
    [Fact]
    public void Chain_of_friends_ends_where_it_returns()
    {
        var house = MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.HOUSEMOUSE)!;
        var unit = MasterdataManager.Get<MstUnitRecord>(MasterdataManager.Get<MstDeployRecord>(house.DeployId)!.Unit1Id)!;
        // The mouse gets the ability of the house's own unit, so following the friends leads back
        // to where it began. The nested line must still name the friend but carry no further Info,
        // or collecting would go on without end.
        MasterdataManager.Get<MstUnitRecord>((long)MstUnitEnum.MOUSE)!.Ability1Id = unit.Ability1Id;
        var friend = UnitStatusCollector.GetCardStatusList(house.Id, 1).First(line => line.Info is not null);
        Assert.Null(friend.Info!.First(line => line.Type == MstStatusTypeEnum.SummonUnitName).Info);
    }

    [Theory]
    [InlineData("", 7.5f, "7.5")]
    [InlineData("", 0.3f, "0.3")]
    [InlineData("0", 2.9f, "2")]
    [InlineData("0.#", 2.25f, "2.3")]
    [InlineData("0.#", 12, "12")]
    [InlineData("0.#", "Near", "Near")]
    public void Numbers_are_written_in_the_lines_way(string pattern, object value, string text)
    {
        // An empty pattern writes the number as it is. With "0" the fraction is cut, so 2.9 gives
        // 2, while "0.#" rounds 2.25 to 2.3. Words pass through unchanged.
        MasterdataManager.Get<MstStatusTypeRecord>((long)MstStatusTypeEnum.Hp)!.Format = pattern;
        Assert.Equal(text, new UnitStatusInfo(MstStatusTypeEnum.Hp).Parse(value));
    }

    /// <summary>
    /// The growth is added only where there is some, as in "Damage 33 +3".
    /// </summary>
    private static string Write(UnitStatusInfo line) => $"{line.Label} {line.Text}{(line.IsGrowParam ? $" +{line.ParamDiff}" : "")}";

    private static List<UnitStatusInfo> LinesOf(long card, int level)
    {
        return [.. UnitStatusCollector.GetCardStatusList(card, level)
            .Concat(DrawStatusCollector.GetDrawStatusList(card, level))
            .SelectMany(WithInfo)];

        // A line comes before the lines nested in it, to any depth. This ends only because the
        // collectors end their chains of Info.
        static IEnumerable<UnitStatusInfo> WithInfo(UnitStatusInfo line) => (line.Info ?? []).SelectMany(WithInfo).Prepend(line);
    }
}
