/*
 * Wraps an OwnUnitFrame for one unit of a team. Init puts the frame into this element and settles
 * whether it reacts to touches; Show then fills it, and can be called again for another unit.
 */
using Qel.Shared.UserTeam;

namespace Qel.Client.App;

/// <summary>A place for a unit that the team raises.</summary>
public sealed class TeamBondsUnitIcon : QelElement
{
    public enum IconType
    {
        TeamInformation,
        ReinforceTeamUnit,
    }

    public OwnUnitFrame UnitFrame { get; } = new();

    /// <summary>
    /// Null until the first Show.
    /// </summary>
    public TeamUnitData? BondsUnitData { get; private set; }

    /// <summary>Who only informs himself about a team can't pick its units.</summary>
    public void Init(IconType type)
    {
        (Width, Height) = (UnitFrame.Width, UnitFrame.Height);
        UnitFrame.Anchor = Anchor.MiddleCenter;
        Add(UnitFrame);
        var isLookedAt = type switch
        {
            IconType.ReinforceTeamUnit => false,
            IconType.TeamInformation => true,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };
        UnitFrame.SetPreventTouchCallback(isLookedAt);
        UnitFrame.SetPreventReleaseCallback(isLookedAt);
    }

    public void Show(TeamUnitData unit)
    {
        BondsUnitData = unit;
        UnitFrame.SetCard(unit.UnitId, unit.Lv, unit.DispExp, unit.NextExp);
        // The order matters: a unit that is neither unlocked nor owned shows LowRank, and DontHave
        // appears only for an unlocked one.
        var isUsable = UnitFrame.SetLockState((unit.IsUnlock, unit.IsHave) switch
        {
            (false, _) => CardCalcurator.LockState.LowRank,
            (_, false) => CardCalcurator.LockState.DontHave,
            _ => CardCalcurator.LockState.UnLock,
        });
        // Follows what SetLockState returned, so the lock state has to be set first.
        UnitFrame.SceneObject.Get<UnitFrameAnimator>()!.SetEnable(isUsable); // a frame has one
    }
}
