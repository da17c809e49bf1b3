/*
 * Numbers the tutorial steps that the user data response reports.
 */
namespace Qel.Shared.User;

/// <summary>Tutorial progress; Complete ends it.</summary>
public enum TutorialStep
{
    Invalid,
    Init,
    ComicView,
    Donu,
    DemoBattleStart,
    DemoBattleEnd,
    WorldViewStart,
    WorldViewEnd,
    BattleStart,
    Battle1,
    Battle2,
    BattleEnd,
    DramaStart,
    CardPack,
    Customize,
    PreName,
    /// <summary>
    /// Jumps from 15 for PreName, which makes Complete 1024.
    /// </summary>
    SetName = 1023,
    Complete,
}
