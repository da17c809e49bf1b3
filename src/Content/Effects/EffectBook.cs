/*
 * Answers requests for effects by building them from parts when they are needed, with no stored
 * files for the effects themselves. Load cuts the prefix off a path and Find goes down the table
 * until Match accepts the name. The word that Match returns for the star chooses a Flavour, and
 * the rule's function turns both into components. Find wraps that work in a SceneTemplate, and
 * Build gathers the components under one object with the requested name. A path outside the
 * prefix, or a name that no rule fits, gives null.
 */
using System.Numerics;
using Qel.Engine;
using static Qel.Content.Effects.Bits;

namespace Qel.Content.Effects;

/// <summary>
/// All effects by name. Rules make families of them: the star of a name stands for what flies about. The first rule
/// that fits counts.
/// </summary>
public sealed class EffectBook : IAssetSource
{
    /// <summary>Where the game looks for effects.</summary>
    public const string Path = "3D/Effect/";

    /// <summary>Seconds after which somebody who drops in touches the ground.</summary>
    private const float Landing = 0.24f;

    /// <summary>
    /// Special patterns must stand above the general ones that would also fit, since a star runs
    /// over underscores too. Take "be_Bullet_Star_Hit_a": the first rule reads the word "Star", but
    /// "be_Bullet_*_a" would fit as well and read "Star_Hit". The numbered draw bullets stand above
    /// "be_DRAW_BULLET_*_a" for the same reason, and "be_cmn_Draw*" comes after the other names
    /// that begin so. A pattern without a star hands its function an empty word and the flavour
    /// made from that, so most such rules name a flavour themselves.
    /// </summary>
    private static readonly (string Pattern, Func<Flavour, string, IEnumerable<Component>> Build)[] _rules =
    [
        // What is shot, and where it ends
        ("be_Bullet_*_Hit_a", (flavour, _) => [Flash(1.1f, 0), Spray(flavour, 6, 4, 0.45f, 0)]),
        ("be_Bullet_*_a", (flavour, word) => [Body(word), Wake(flavour)]),
        ("be_ABILITY_BULLET_*_a", (flavour, _) => [Body("Bomb"), Wake(flavour)]),
        ("be_Koumei_Bullet_a", (_, _) => [Body("Star"), Wake(Flavour.Of("KOUMEI"), 0.5f)]),
        ("be_cmn_Blow_a", (_, _) => [Flash(1.15f, 0), Spray(Flavour.Of("Star"), 5, 4.5f, 0.28f, 0)]),
        ("be_cmn_DrawHit_a", (flavour, _) => [Flash(2.2f), Spray(flavour, 12, 7, 0.7f), Ripple(0xFFE15A, 3)]),

        // What draws send over the field
        ("be_FREEDRAW_AREA_*_MIKUSA_a", (_, _) => [Rising(Flavour.Of("MIKUSA"), 10)]),
        ("be_FREEDRAW_AREA_EFFECT_*_a", (flavour, _) => [Rising(flavour, 10)]),
        ("be_FREEDRAW_AREA_BULLET_*_a", (flavour, _) => [Body("Seed"), Wake(flavour, 0.5f)]),
        ("be_DRAW_ATTACK_BULLET_SIRENETTA_a", (flavour, _) => Sweep(Flavour.Of("SIRENETTA"))),
        ("be_DRAW_AREA_EFFECT_KAGUYA_a", (flavour, _) => Sweep(Flavour.Of("KAGUYA"))),
        ("be_DRAW_AREA_BULLET_*_a", (flavour, _) =>
        [
            Rising(flavour, 16), Ripple(flavour.Colors[0], 1.1f, 3), Spray(flavour, 14, 1.2f, 0.2f, 0.1f),
        ]),
        ("be_DRAW_FINISH_BULLET_*_a", (flavour, _) => [Flash(3), Spray(flavour, 24, 9, 0.9f), Ripple(flavour.Colors[0], 5, 2)]),
        ("be_DRAW_MOVE_BULLET_*_a", Comet),
        ("be_DRAW_BULLET_*_1_a", Comet),
        ("be_DRAW_BULLET_*_2_a", Comet),
        ("be_DRAW_BULLET_*_a", Comet),
        ("be_Vishnu_DrawBullet_a_Idle", (_, _) => [Rising(Flavour.Of("VISHNU"), 12, 0.6f, 0.4f)]),
        ("be_*_DrawExplosion_a", (flavour, _) =>
        [
            Flash(0.9f, 0.2f), Smoke(12, 0.4f, 0xFFEFC8),
            Spray(flavour, 20, 2.6f, 0.24f, 0.1f), Ripple(flavour.Colors[0], 1.25f, 2),
        ]),
        ("be_Lakshmi_DrawTarget_a", (_, _) => [Rays(0xFFC93C, 0.6f, 10, true), Rising(Flavour.Of("LAKSHMI"), 8, 0.6f, 0.4f)]),

        // Areas, a unit across
        ("be_cmn_AreaCircle_DrawShield_a", (flavour, _) => [Rays(0x9CE6FF, 2.4f, 24, true), Rising(flavour, 14, 2.3f, 0.5f)]),
        ("be_cmn_AreaCircle_*_a", (flavour, _) => [Rising(flavour, 14)]),
        ("be_cmn_AreaFree_Slow_?", (_, _) => [Rising(Flavour.Of("CASTLEIVY"), 9, size: 0.5f)]),
        ("be_cmn_AreaFree_*_?", (flavour, _) => [Rising(flavour, 9, size: 0.5f)]),
        ("be_cmn_AreaRing_Heal_a", (_, _) => [Ripple(0x9CF07A, 1, 2), Rising(Flavour.Of("Heal"), 10)]),
        ("be_cmn_AreaRing_a", (_, _) => [Ripple(0xFFFFFF, 1)]),
        ("be_Sirenetta_Heal_a", (_, _) => [Ripple(0x7FD4FF, 2, 3), Rising(Flavour.Of("Heal"), 16, 0.95f, 0.3f)]),
        ("be_SikiIce_AttackArea_a", (_, _) => [Ripple(0xA8DCF8, 1, 2), Spray(Flavour.Of("Ice"), 18, 1.6f, 0.2f, 0.1f)]),

        // Coming and going
        ("be_cmn_Explosion_Tower_a_sL", (_, _) => TowerFall.Build()),
        ("be_cmn_Explosion_House_a", (_, _) => Blast(1.2f, "FORTBRICKS")),
        ("be_cmn_Explosion_L_a", (_, _) => Blast(1.6f, "Star")),
        ("be_cmn_Explosion_S_a", (_, _) => Blast(0.7f, "Star")),
        ("be_cmn_Explosion_a", (_, _) =>
        [
            Flash(0.9f, 0.2f), Smoke(14, 0.36f, 0xFFEFC8),
            Spray(Flavour.Of("Star"), 9, 1.6f, 0.2f, 0.2f), Ripple(0xFFF3C4, 1),
        ]),
        ("be_cmn_Explosion_*a", (_, _) => Blast(0.75f, "Star")),
        ("be_cmn_ExplosionRush_*_a", (_, _) => Blast(1.3f, "Bomb")),
        ("be_MinionS_Impact_a", (_, _) => Blast(0.9f, "Seed")),
        ("be_MouseCar_Impact_a", (_, _) => Blast(1.5f, "Mouse")),
        ("be_cmn_Appear_L_a", (_, _) => Arrival(1.6f)),
        ("be_cmn_Appear_S_a", (_, _) => Arrival(0.8f)),
        ("be_cmn_Appear_*a", (_, _) => Arrival(1.1f)),
        ("be_cmn_SummonGryphon_a", (_, _) => [.. Arrival(1.2f), Spray(Flavour.Of("Honey"), 10, 4, 0.4f)]),
        ("be_cmn_SummonHouse*", (_, _) => [.. Arrival(1.7f), Smoke(12, 1.2f, 0xF0D3A0)]),
        ("be_cmn_Summon*", (_, _) => Arrival(1.1f)),
        ("be_MinionS_SumonSign_a", (_, _) => [Aim(0xFFF6C0, 1.6f, 1), Spray(Flavour.Of("Leaf"), 3, 2, 0.22f, 0.1f)]),
        ("be_Tower_Appear_Circle_*", (_, _) => [Ripple(0xFFC93C, 4, 3), Rays(0xFFC93C, 1.4f, 16)]),

        // Boosts and shields
        ("be_cmn_Buff_Aura_a", (_, _) => [Rising(Flavour.Of("Beam"), 10, 0.5f, 0.4f)]),
        ("be_cmn_Buff_a", (_, _) => [Ripple(0xFFC93C, 1, 2), Rays(0xFFE15A, 0.4f, 10)]),
        ("be_*_ShieldSet_a", (_, _) => [Ripple(0x9CE6FF, 1.6f), Spray(Flavour.Of("CENDRILLON"), 8, 2.4f, 0.5f, 0)]),
        ("be_*_ShieldBroken_a", (_, _) => [Flash(1.6f, 0), Spray(Flavour.Of("FORTBRICKS"), 12, 5, 0.5f, 0)]),
        ("be_cmn_ShieldAntiDraw_a", (_, _) => [Spray(Flavour.Of("DisDraw"), 6, 3, 0.5f)]),
        ("be_cmn_Shield_a", (_, _) => [Rising(Flavour.Of("DrawShield"), 8, 0.6f, 0.4f)]),

        // What stays with somebody
        ("be_cmn_Idle_BombSpark_?", (_, _) => [Rising(Flavour.Of("Spark"), 12, 0.05f, 0.3f)]),
        ("be_cmn_Idle_*_?", (flavour, _) => [Rising(flavour, 5, 0.6f, 0.3f)]),
        ("be_Runner_Walk_a", (_, _) => [Churn(0.4f)]),
        ("be_MouseCar_Dash_a", (_, _) => [Churn(0.9f), Wake(Flavour.Of("Star"), 0.4f)]),
        ("be_MouseCar_Walk_a", (_, _) => [Churn(0.5f)]),
        ("be_*SikiFire_Idle_Fire_a", (_, _) => [Rising(Flavour.Of("Flame"), 9, 0.25f, 0.4f)]),
        ("be_SikIce_Idle_Ice_a", (_, _) => [Rising(Flavour.Of("Ice"), 6, 0.4f, 0.3f)]),
        ("be_Franken_Core_*_a", Core),
        ("be_Franken_Thunder_a", (_, _) => [Flash(2), Spray(Flavour.Of("Thunder"), 12, 6, 0.8f, 1)]),
        ("be_Franken_Dead_Smoke_a", (_, _) => [Smoke(10, 1, 0x9AA3B8)]),
        ("be_PandoraBox_Idle_Aura_*", (_, _) => [Rising(Flavour.Of("DisDraw"), 8, 0.6f, 0.4f)]),
        ("be_Ygg*_Sally_*", (_, _) => [Ripple(0x9CF07A, 3, 2), Rising(Flavour.Of("Heal"), 14, 1, 0.4f)]),
        ("be_Ygg*", (_, _) => [Rising(Flavour.Of("Heal"), 6, 0.7f, 0.3f)]),

        // What is in the air of home's stadiums
        ("Air_*_Clearing", (_, _) => [Drifting(Flavour.Of("Leaf"), 2.4f)]),
        ("Air_*_Grove", (_, _) => [Drifting(Flavour.Of("Glow"), 6, rise: 0.3f)]),
        ("Air_*_Orchard", (_, _) => [Drifting(Flavour.Of("Petal"), 3.4f)]),
        ("Air_*_Hilltop", (_, _) => [Drifting(Flavour.Of("Beam"), 5, rise: 0.5f)]),

        // Drawing
        ("be_cmn_Draw_LinePoint_a", (_, _) => [Drawn(0x4FB4FF, 0.34f, isDotted: true)]),
        ("be_cmn_Draw_Line*_a", (_, _) => [Drawn(0x4FB4FF, 0.34f, isDotted: false)]),
        ("be_cmn_Draw_Straight_Deco_a", (_, _) => Lines(0x9FDCFF, 0.2f, isFlat: true)),
        ("be_cmn_DrawTop_Arrow_a", (_, _) => [Body("Pointer", "Toon/Over")]),
        ("be_cmn_DrawTop_Point_a", (_, _) => [Target()]),
        ("be_cmn_DrawChargeAura_a", (_, _) =>
        [
            Gathering(Flavour.Of("DrawRecover"), 22, 1.3f, 0.8f), Rising(Flavour.Of("Beam"), 8, 0.4f, 0.4f),
        ]),
        ("be_cmn_Draw*", (_, _) => [Rising(Flavour.Of("DrawRecover"), 14, 0.5f, 0.4f)]),
        ("be_cmn_Drow*", (_, _) => [Rising(Flavour.Of("DrawRecover"), 14, 0.5f, 0.4f)]),
        ("be_cmn_Attack_MagicBeamCharge_*", (_, _) => [Gathering(Flavour.Of("DJINN"), 20, 0.8f, 0.2f)]),
        ("be_cmn_Attack_MagicBeam_a", (_, _) => Lines(0x7CE4F0, 0.22f)),
        ("be_cmn_Attack_MagicBeam_b", (_, _) => Threads(0xFFD23C, 3)), // winds around the first
        ("be_cmn_Attack_MagicBeam_c", (_, _) => Threads(0xFF6FB8, 5)),
    ];

    /// <summary>
    /// The prefix is compared without regard to case, and what follows keeps its spelling:
    /// "3D/Effect/be_cmn_Blow_a" is looked up as "be_cmn_Blow_a".
    /// </summary>
    public object? Load(string path) =>
        path.StartsWith(Path, StringComparison.OrdinalIgnoreCase) ? Find(path[Path.Length..]) : null;

    private static SceneTemplate? Find(string name)
    {
        // Goes from top to bottom and stops at the first fit, which is why the order of the table
        // matters.
        foreach (var (pattern, build) in _rules)
        {
            // An empty word is a fit too; only null means that the rule does not apply. Flavour
            // and parts are made inside the function, not here, so each run of it gives new
            // components. They could not be shared between copies of an effect, because Build
            // hangs them under one parent.
            if (Match(pattern, name) is { } word)
                return new SceneTemplate(() => Build(name, build(Flavour.Of(word), word)));
        }

        return null;
    }

    /// <summary>
    /// Takes parts that have no parent yet. Whatever a part already carries below it, such as the
    /// lines of Drawn or the mark of Target, comes along with it.
    /// </summary>
    private static SceneObject Build(string name, IEnumerable<Component> parts)
    {
        // An empty object that only holds the parts together. It bears the name as it was
        // requested, not the pattern.
        var effect = new SceneObject(name);
        foreach (var part in parts)
            part.SceneObject.SetParent(effect);
        return effect;
    }

    /// <summary>What stands for the pattern's first star; a question mark is any one sign.</summary>
    private static string? Match(string pattern, string name)
    {
        // Also the place where the word begins in the name, because each sign before the star, a
        // question mark included, stands for exactly one sign.
        var star = pattern.IndexOf('*', StringComparison.Ordinal);
        // The whole name has to fit, not just a piece of it, and case does not count.
        if (!System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: true))
            return null;
        // The name fits but has no word to give; null here would make Find pass the rule over.
        if (star < 0)
            return "";

        var rest = pattern[(star + 1)..];
        // With no further star the rest has a fixed length and can be counted off from the end.
        // For "be_cmn_AreaFree_*_?" and "be_cmn_AreaFree_Ice_b" the word starts at 16 and ends at
        // 21 - 2 = 19, which gives "Ice". If another star follows, as in "be_Ygg*_Sally_*", the
        // length is not known and the word simply runs to the end of the name.
        var end = rest.Contains('*', StringComparison.Ordinal) || rest == "" ? name.Length : name.Length - rest.Length;
        // Empty when the star stands for nothing: "be_cmn_Appear_a" under "be_cmn_Appear_*a" gives
        // 14 for both ends.
        return name[star..end];
    }

    /// <summary>
    /// Has the shape of a rule's function so that the table can name it directly. The word goes
    /// unused, since the flavour says which body is thrown.
    /// </summary>
    private static Component[] Comet(Flavour flavour, string word)
    {
        var body = Body(flavour.Thrown);
        if (flavour.Rolls)
        {
            // One full turn in 0.7 seconds, over and over; it ends where it began, so the loop
            // shows no jump. The player sits on the body's own object, so trail and wake do not
            // turn with it.
            body.SceneObject.Add(new ClipPlayer
            {
                Clips = [new((pose, turn) => pose.Turn(360 * turn), 0.7f) { Name = "Roll", Wrap = WrapMode.Loop }],
            });
        }

        // Both are wider than their defaults of 0.28 and 0.3, to suit what a draw throws.
        return [body, Trail(flavour, 0.5f), Wake(flavour, 0.6f)];
    }

    /// <summary>
    /// Picks colours by the word itself and makes a flavour on the spot, without using the one
    /// handed in.
    /// </summary>
    private static Component[] Core(Flavour flavour, string word)
    {
        // The words are compared with case, though the pattern was not. "Black" has no entry and
        // takes the dark colour at the end, as does any word not listed.
        var color = word switch { "Red" => 0xFF5A64u, "Yellow" => 0xFFE15Au, "Green" => 0x7CF0A0u, _ => 0x5A5678u };
        // Black alone is drawn without light; the other words glow.
        return [Rising(new Flavour("Glint", color) { IsLight = word != "Black" }, 6, 0.1f, 0.5f)];
    }

    /// <summary>
    /// Counts and speeds grow from a fixed base, so that a small blast still has enough in it. A
    /// size of 0.75 gives 10 + 4 = 14 puffs, the cast dropping the half of 4.5, and 9 things that
    /// fly at up to 4.5 with a size of up to 0.55, inside a ring of 1.8.
    /// </summary>
    private static Component[] Blast(float size, string word) =>
    [
        Flash(size * 1.7f, size * 0.5f),
        Smoke(10 + (int)(size * 6), size, 0xFFEFC8),
        Spray(Flavour.Of(word), 6 + (int)(size * 4), 3 + size * 2, 0.4f + size * 0.2f),
        Ripple(0xFFF3C4, size * 2.4f),
    ];

    /// <summary>Somebody drops in. Where he lands dust rolls away, and a few flowers fly up.</summary>
    private static Component[] Arrival(float size) =>
    [
        Aim(0xFFFFFF, size * 1.7f),
        Dust(9, size, Landing),
        Ripple(0xFFF6C0, size * 2, 1, Landing),
        Spray(new Flavour("Blossom", 0xFFC9DC, 0xFFF0A8, 0xFFFFFF), 6, 4, size * 0.42f, 0.1f, Landing),
    ];

    /// <summary>What flies; it is switched off where it ends.</summary>
    private static MeshRenderer Body(string word, string shader = "Toon") => new()
    {
        Name = "Bullet",
        Mesh = Assets.Get<Model>($"{ModelSource.Files}Bullet_{word}").Mesh,
        Material = new Material(shader),
        Transform = { LocalScale = new Vector3(1.3f) },
    };

    private static Emitter Target()
    {
        // Two rings a second that live 0.8 seconds each, so one is nearly always to be seen
        // running out over the ground. Kept in a variable because the mark below needs its scene
        // object.
        var glow = new Emitter
        {
            Name = "Glow", Pictures = [Picture("Ring")], IsLight = true, Facing = Facing.Ground, Rate = 2, Lifetime = 0.8f, Size = 1.4f,
            Growth = Ease.Out, Colors = Gradient.Of(Color.Rgb(0x9FDCFF)), Transform = { LocalPosition = new Vector3(0, 0.05f, 0) },
        };
        // An empty object with nothing but its name, at the middle of the glow; it draws nothing
        // and moves with its parent.
        new SceneObject("TargetMark_a").SetParent(glow.SceneObject);
        return glow;
    }
}
