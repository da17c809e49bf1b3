/*
 * Create lays a coloured rectangle on the terrain at the strike's place, sized in cells, and
 * reserves its destruction after Seconds; without a BattleUiManager it does nothing.
 */
namespace Qel.Client.App;

/// <summary>Shows for a moment which rectangle a draw strikes.</summary>
public sealed class RectAttackArea : AnimationSpeedCtrl
{
    private const float Seconds = 2;

    private RectAttackArea(float width, float height)
    {
        SceneObject.Add(new Image(Art.MarkAreaPlane)
        {
            Width = width * Ground.GridSizeX, Height = height * Ground.GridSizeY, Color = Color.Rgb(0xFFD64A),
        });
        // The times add up to Seconds: 0.2 to grow, 0.4 of delay and 1.4 to fade.
        SceneObject.Add(new ClipPlayer
        {
            Clips = [Motions.Together(Motions.Grow(0.2f), Motions.FadeIn(0.1f)).Then(Motions.FadeOut(Seconds - 0.6f).Delay(0.4f))],
        });
    }

    public static void Create(Vector3 pos, Vector3 dir, float width, float height)
    {
        if (!BattleUiManager.Exists)
            return;

        var area = new RectAttackArea(width, height);
        area.SceneObject.SetParent(BattleUiManager.Instance.GetTerrainLayer(BattleUiManager.TerrainLayer.Layer6));
        ((Rect)area.Transform).AnchoredPosition = Ground.GetGroundPosFFromUnitPos(pos);
        // The field turns about Y, the flat ground about Z the other way round.
        area.Transform.LocalRotation = Angles.FromEuler(new(0, 0, -Angles.Look(dir).ToEuler().Y));
        area.DestroyReservation(Seconds);
    }
}
