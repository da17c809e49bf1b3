/*
 * Shows raid stamina as a row of up to five icons that Show switches on, off or away; Sign also
 * serves the mission rows from the same sheet, which is looked up once, at the first request.
 */
namespace Qel.Client.App;

/// <summary>How often the player can still go on a raid.</summary>
internal sealed class RaidStamina : QelElement
{
    private const int Most = 5;

    private static readonly Lazy<SpriteSheet?> _signs = new(() => Assets.Find<SpriteSheet>("2D/Team/Raid"));

    private readonly Image[] _staminaIcons = [.. Enumerable.Range(0, Most).Select(_ => new Image { Width = 44, Height = 44 })];

    public RaidStamina() => Layout = new Row { Gap = 2, Align = Align.Center, Children = _staminaIcons };

    public static Sprite? Sign(string name) => _signs.Value?.Find(name);

    public void Show(int current, int max)
    {
        // With current 2 and max 3, icons 0 and 1 get the sprite ending in 02, icon 2 the one
        // ending in 01, and icons 3 and 4 are hidden.
        for (var i = 0; i < _staminaIcons.Length; i++)
        {
            _staminaIcons[i].IsShown = i < max;
            _staminaIcons[i].Sprite = Sign(i < current ? "Team_Raid_StaminaIcon01_02" : "Team_Raid_StaminaIcon01_01");
        }
    }
}
