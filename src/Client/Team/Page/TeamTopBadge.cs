/// <summary>A balloon over a thing in the team's tent: it can be used now, and the sign says for what.</summary>
public sealed partial class TeamTopBadge : QelElement
{
    private readonly Image _icon = new() { Stretch = new Border(12, 16, 12, 10), PreserveAspect = true };

    public TeamTopBadge()
    {
        (Width, Height) = (76, 74);
        With = [new Image(Art.Balloon), new ClipPlayer { Clips = [Motions.Float()] }];
        Children = [_icon, new Image(Art.BalloonTail) { Anchor = Anchor.LowerCenter, Y = -18, Width = 27, Height = 21 }];
    }

    public enum IconKind
    {
        CraftDischarge,
        CraftCreate,
        Trophy,
        Raid,
        Mission,
        BondsUnit,
        /// <summary>
        /// No kind of its own: GetSpriteName has no picture for it and throws, so it must not reach
        /// Initialize.
        /// </summary>
        Max,
    }

    public static string GetSpriteName(IconKind kind) => kind switch
    {
        IconKind.CraftDischarge => "TreasureBox01_00_03",
        IconKind.CraftCreate => "Icon_CraftPoint01_02",
        IconKind.Trophy => "Icon_TrophyPoint01_02",
        IconKind.Raid or IconKind.BondsUnit => "Team_Raid_StaminaIcon01_02",
        IconKind.Mission => "Team_RaidIcon_Mission01_01",
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
    };

    /// <summary>
    /// Sets only the picture; whether the balloon is seen stays with the caller, through IsShown.
    /// If the sprite set isn't there yet, the icon's sprite becomes null, and a later call can fill
    /// it.
    /// </summary>
    public void Initialize(IconKind kind)
    {
        var name = GetSpriteName(kind);
        // The chest comes from the ItemTreasure set, the rest from Team. A new kind whose sprite
        // isn't in Team needs its own case here.
        _icon.Sprite = kind == IconKind.CraftDischarge
            ? SpriteManager.Instance.ItemTreasure?.Find(name)
            : SpriteManager.Instance.Team?.Find(name);
    }
}
