namespace Qel.Content.Tutorial;

/// <summary>What a lesson can frame. The names are those that the rows use.</summary>
public enum Target
{
    /// <summary>The three towers of the rival.</summary>
    VisitorTower,
    VisitorCannon,

    /// <summary>The first two minions of the battle.</summary>
    Minion,

    /// <summary>The player's CENDRILLON_T and the ground before her.</summary>
    DrawString,

    /// <summary>The rival's ARTHUR_T.</summary>
    DrawBreak,

    /// <summary>The rival's ONI_T.</summary>
    Oni,
    MpGauge,
    Deck,

    /// <summary>The first card of the hand.</summary>
    MpCard,
    BattleScore,
    BattleTime,

    // On the result
    CardPack,
    ResultScore,
    ResultMastery,
}

/// <summary>Things that only lessons show.</summary>
public enum Extra
{
    Confetti,

    /// <summary>Tells that there is nothing to do but to look on.</summary>
    OutofOperation,
    SpeedLine,
}
