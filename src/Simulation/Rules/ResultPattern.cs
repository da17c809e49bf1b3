namespace Qel.Simulation;

/// <summary>What ended a battle.</summary>
public enum ResultPattern : byte
{
    None,
    Towers,
    Time,
    Overtime,
    Drawn,
    SpecialRule,
}
