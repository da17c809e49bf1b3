/*
 * Builds the sideways grid of own cards with its two arrows, and fits rows and scale to the height
 * at hand whenever the list is enabled or resized. MakeCell makes the frames that Bind fills, and
 * passes drags on as Lifted and Dropped. The arrows only start and stop _scrollSpeed; OnUpdate
 * turns it into movement.
 */
namespace Qel.Client.App;

public sealed partial class OwnUnitViewController
{
    /// <summary>Cards get smaller for one more row, unless there is less than this part of its height left for it.</summary>
    private const float Spare = 0.3f;

    private const float Largest = 1.15f;
    private const float Deceleration = 0.1f;

    /// <summary>Room for what stands out of a card.</summary>
    private const float Overhang = 14;

    private static readonly Vector2 _spacing = new(16, 16);

    private readonly ScrollSpeedAdjuster _scrollSpeed;
    private readonly OvButton _arrowL;
    private readonly OvButton _arrowR;

    public OwnUnitViewController()
    {
        _scrollSpeed = new(AccRatio, MaxSpeed);
        UnitGrid = new EndlessGrid<OwnUnitFrame>(MakeCell, Bind)
        {
            Anchor = Anchor.MiddleCenter, IsHorizontal = true, IsVertical = false, MaxElementY = 2, Deceleration = Deceleration,
            ChildAlignment = Anchor.UpperLeft, Spacing = _spacing, Padding = new(Overhang), PaddingEnd = new(Overhang),
        };
        _arrowL = MakeArrow(Art.IconBack, Anchor.MiddleLeft, isRight: false);
        _arrowR = MakeArrow(Art.IconNext, Anchor.MiddleRight, isRight: true);
        Children = [UnitGrid, _arrowL, _arrowR];
    }

    public EndlessGrid UnitGrid { get; }

    protected override void OnEnabled() => FitRows();

    protected override void OnRectChanged() => FitRows();

    /// <summary>Fills the place with as many rows as cards can still be recognised in.</summary>
    private void FitRows()
    {
        var pitch = CardUI.CellHeight + _spacing.Y;
        var free = Height - Overhang;
        // Without height the scale would be zero or negative, and the width is divided by it
        // below.
        if (free <= 0)
            return;

        // Room for 2.4 rows gives 3 rows at scale 0.8; room for 2.2 gives 2 rows at 1.1. Room for
        // 1.25 gives one row, held at 1.15 by Largest.
        var rows = Math.Max(1, (int)MathF.Ceiling(free / pitch - Spare));
        var scale = Math.Min(free / pitch / rows, Largest);
        // The scale shrinks the grid's own area too, so its width is divided by it to span the
        // place: 800 at scale 0.8 needs 1000.
        UnitGrid.Transform.LocalScale = new(scale);
        (UnitGrid.Width, UnitGrid.Height) = (Width / scale, rows * pitch + Overhang);
        // A new scale alone ends here; only another number of rows has the grid's counts set
        // again.
        if (UnitGrid.MaxElementY == rows)
            return;

        UnitGrid.MaxElementY = rows;
        UnitGrid.MaxItemCount = _cardDatas.Count;
    }

    private OwnUnitFrame MakeCell()
    {
        var frame = MakeFrame(hasProgress: true);
        // The callbacks ask the frame at the time of the drag, so they stay right when the cell is
        // bound to another card.
        frame.SceneObject.Add(new DeckIconMover(frame.Card, UnitGrid)
        {
            CanMove = () => frame.GetLockState() == CardCalcurator.LockState.UnLock,
            Lifted = () => Lifted?.Invoke(frame),
            Dropped = hit => Dropped?.Invoke(hit.IfAlive()?.GetAbove<OwnUnitFrame>()),
        });
        return frame;
    }

    private OvButton MakeArrow(Sprite icon, Anchor side, bool isRight)
    {
        var arrow = new OvButton(icon, ButtonLook.RoundSky)
        {
            Anchor = side, Width = 56, Height = 56, Se = OvButton.SeType.None, IsShown = false,
        };
        // Any state but Pressed ends the speeding up, however the press ended.
        arrow.StateChanged += state =>
        {
            if (state == ControlState.Pressed)
                _scrollSpeed.StartAddSpeed(isRight);
            else
                _scrollSpeed.EndAddSpeed();
        };
        return arrow;
    }
}
