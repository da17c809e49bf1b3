/*
 * Shows a trophy with its stars below, finding each picture by a sprite name built from the last
 * two digits of a number. Both go through one helper, which hides an image that has no number or
 * no sprite, so a reused row doesn't keep the former team's trophy.
 */
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>The best trophy that a team has won this season, with its stars.</summary>
public sealed class TeamRankingTrophyIcon : QelElement
{
    private readonly Image _trophyImage = new() { Stretch = new Border(0, 14, 0, 0), PreserveAspect = true, Enabled = false };
    private readonly Image _rarityImage = new()
    {
        Anchor = Anchor.LowerCenter, Width = 60, Height = 24, PreserveAspect = true, Enabled = false,
    };

    public TeamRankingTrophyIcon()
    {
        (Width, Height) = (64, 76);
        Children = [_trophyImage, _rarityImage];
    }

    public void Show(TrophyData? trophy)
    {
        // A RankID of 1203 gives 3 and the name Icon_TreasureTrophy02_01, since these names count
        // from 0; those of the stars count from 1.
        Show(_trophyImage, trophy?.RankID % 100, number => $"Icon_TreasureTrophy{number - 1:00}_01");
        Show(_rarityImage, trophy?.Rarity % 100, number => $"Icon_TreasureTrophyStar{number:00}_01");
    }

    private static void Show(Image image, long? number, Func<long, string> nameOf)
    {
        // A null number fails the comparison, so Value is read only where there is one; 0 shows
        // nothing either.
        image.Sprite = number >= 1 ? SpriteManager.Instance.Team?.Find(nameOf(number.Value)) : null;
        image.Enabled = image.Sprite is not null;
    }
}
