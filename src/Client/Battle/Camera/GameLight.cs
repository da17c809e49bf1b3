namespace Qel.Client.App;

/// <summary>The sun of the battle. It turns with the local player's side, so that both players see the same light.</summary>
public sealed class GameLight : SingletonBehaviour<GameLight>
{
    /// <summary>Where the light comes from, as the home side sees it.</summary>
    private static readonly Vector3 _toLight = new(-0.42f, 0.75f, -0.51f);

    /// <summary>Where shadows fall along the ground, for each unit of height.</summary>
    private static readonly Vector3 _shadowWay = new(0.45f, 0, -0.4f);

    /// <summary>Down along the light, as shadows see it.</summary>
    public Vector3 Way => Vector3.Normalize(Vector3.Transform(_shadowWay - Vector3.UnitY, Transform.Rotation));

    /// <summary>Lets the light fall for a side.</summary>
    public static void Init(TeamType teamtype)
    {
        var turn = Instance.Transform;
        turn.LocalEulerAngles = new(0, teamtype == TeamType.TType_Visitor ? 180 : 0, 0);
        Shine(turn.Rotation);
    }

    /// <summary>Scenes without a sun of their own are lit as the home side sees it.</summary>
    protected override void OnSingletonDestroy() => Shine(Quaternion.Identity);

    private static void Shine(Quaternion turn)
    {
        var (toLight, shadowWay) = (Vector3.Transform(_toLight, turn), Vector3.Transform(_shadowWay, turn));
        Shader.Globals.Set("_ToLight", new Vector4(toLight, 0));
        Shader.Globals.Set("_ShadowWay", new Vector4(shadowWay.X, shadowWay.Z, 0, 0));
        Leaning.Way = Vector3.Transform(Vector3.UnitZ, turn);
    }
}
