/*
 * Fills a screen's texts and pictures from the master data of one raid. Init goes from the raid's
 * details to its opponent and its mode rule, and hands the pictures to Show, which loads them only
 * for images that exist. It keeps no state of its own, so it can be called again for another raid.
 */
namespace Qel.Client.App;

/// <summary>
/// Shows whom a raid is against: a computer that isn't among the players. A screen leaves out what it doesn't show.
/// </summary>
public sealed class RaidUserDataViewController
{
    private const string Pictures = "2D/Team/TeamRaid/";

    public TextElement? Name { get; init; }

    public TextElement? Message { get; init; }

    public Image? Icon { get; init; }

    public Image? DifficultyIcon { get; init; }

    public Rule? BattleRule { get; init; }

    public void Init(long raidDetailsId)
    {
        // Both records are needed; if either is missing, everything stays as it was.
        if (MasterdataManager.Get<MstSubjugationDetailsRecord>(raidDetailsId) is not { } details
            || MasterdataManager.Get<MstSubjugationComRecord>(details.ComId) is not { } opponent)
        {
            return;
        }

        UIUtil.SetText(Name, MasterdataLocalizer.Localize(opponent.ComName));
        UIUtil.SetText(Message, MasterdataLocalizer.Localize(opponent.ComMessage));
        UIUtil.SetComImage(Icon, opponent.ComProfileiconId, new());
        // The difficulty is padded to two digits: 3 asks for "Emblem_Raid03".
        Show(DifficultyIcon, $"{Pictures}Emblem_Raid{details.Difficulty:00}");
        // A missing rule record doesn't stop the rest; it arrives as null and is shown as
        // "BATTLE".
        ShowRule(MasterdataManager.Get<MstModeRuleRecord>(details.ModeRuleId)?.VictoryType);
    }

    private static void Show(Image? image, string picture)
    {
        // Without a living image nothing is loaded, which also covers a screen that has no
        // BattleRule.
        if (image.IsAlive())
            SpriteManager.GetSprite(picture, image.Reveal);
    }

    private void ShowRule(MstVictoryTypeEnum? victory)
    {
        var (name, picture) = victory switch
        {
            MstVictoryTypeEnum.DEFENSE => ("DEFENSE", "Raid_BattleRule03_01"),
            MstVictoryTypeEnum.BOSS => ("BOSS", "Raid_BattleRule02_01"),
            _ => ("BATTLE", "Raid_BattleRule01_01"),
        };
        UIUtil.SetText(BattleRule?.Name, name);
        Show(BattleRule?.Icon, Pictures + picture);
    }

    /// <summary>What the battle is about.</summary>
    public sealed record Rule(TextElement? Name, Image? Icon);
}
