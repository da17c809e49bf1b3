namespace Qel.Client.App;

/// <summary>Leaps along the drawn line.</summary>
public class UnitDrawBikou : UnitDrawBase
{
    /// <summary>The clip that ends when it lands.</summary>
    protected virtual UnitAnimation.AnimationType? LeapClip => null;

    protected override void EnterDrawMove()
    {
        base.EnterDrawMove();
        Jump(DrawEndPos + Transform.Position, LeapClip);
        PositionAction = PosActJump;
    }
}

/// <summary>The same, with a leap that fits the way.</summary>
public sealed class UnitDrawScarlet : UnitDrawBikou
{
    protected override UnitAnimation.AnimationType? LeapClip => UnitAnimation.AnimationType.DrawMove;
}

/// <summary>A wall: it moves sideways, and else looks at the enemy.</summary>
public sealed class UnitDrawFortBricks : UnitDrawBase
{
    protected override void InitEtc(in UnitBaseWork work)
    {
        base.InitEtc(work);
        RotationAction = _ => FaceFront();
    }

    private void FaceFront()
    {
        if (!RotateEnable)
            return;

        var way = GetMoveVector();
        var moves = CurrentState == UnitState.UnitState_DrawMove && way != Vector3.Zero;
        TgtDirection = moves ? Vector3.Normalize(new(way.Z, 0, -way.X)) : GameManager.GetTeamDirection(Playertype);
        TurnTo(RotMode.TgtDirection, moves ? 180 : 30);
        RotActNormal(0);
    }
}
