namespace Qel.Client.App;

/// <summary>What is heard and seen where an area opens.</summary>
internal static class AreaOpening
{
    /// <summary>Half the size of the field, beyond which no area is seen.</summary>
    private const float EdgeX = 11;
    private const float EdgeZ = 6.5f;

    /// <summary>Places the effect by its name, if the area has one and the device shows such things.</summary>
    public static BattleEffect? Show(MstAreaCircleTypeRecord type, Vector3 place, Func<string, BattleEffect?> create)
    {
        if (!string.IsNullOrEmpty(type.Se) && GameCamera.Exists)
            UnitAudio.PlaySe(type.Se, GameCamera.Instance.GetPan(place));
        if (string.IsNullOrEmpty(type.Effect) || !GameManager.CheckDeviceSpec(GameManager.DevSpec.Normal))
            return null;

        var effect = create(type.Effect);
        if (effect.IsAlive())
            KeepOnField(effect.SceneObject);
        return effect;
    }

    private static void KeepOnField(SceneObject effect)
    {
        foreach (var particles in effect.GetAllBelow<ParticleRenderer>())
        {
            if (!particles.Material.IsAlive())
                continue;

            particles.Material.Set("_Width", EdgeX);
            particles.Material.Set("_Height", EdgeZ);
        }
    }
}
