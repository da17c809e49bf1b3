/*
 * Makes gallery pages for battle effects whose names come from the master tables and from a fixed
 * list. Named gathers the names under two titles, Split cleans them and cuts them into pages, and
 * Build sets one Replay per name on the field. A Replay creates its effect from the name and
 * either renews it on a timer or moves it in a circle.
 */
using System.Numerics;
using Qel.Content.Effects;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The effects that battles ask for by name, each played again and again: all that fly, and all that stay in place.</summary>
internal static class GameEffectsPage
{
    private const int Columns = 10;
    /// <summary>
    /// Five rows of ten, which Build spreads from z = 5 down to 5 - 4 * 2.7 = -5.8.
    /// </summary>
    private const int OnPage = 50;
    private const float AreaSize = 2.4f;

    /// <summary>What no table names.</summary>
    private static readonly string[] _others =
    [
        "be_cmn_AreaRing_a", "be_cmn_AreaRing_Heal_a", "be_cmn_Buff_a", "be_cmn_Buff_Aura_a", "be_cmn_Shield_a", "be_cmn_ShieldAntiDraw_a",
        "be_MinionS_SumonSign_a", "be_MinionS_Impact_a", "be_Tower_Appear_Circle_a", "be_Athene_ShieldSet_a", "be_Athene_ShieldBroken_a",
        "be_cmn_Idle_BombSpark_a", "be_cmn_Idle_Water_a", "be_SikiFire_Idle_Fire_a", "be_YggdTree_Idie_lp_a", "be_Franken_Thunder_a",
        "be_cmn_DrawTop_Point_a", "be_cmn_DrawChargeAura_a", "be_Lakshmi_DrawTarget_a", "be_Koumei_DrawExplosion_a",
        "be_cmn_Draw_LineFree_a", "be_cmn_Draw_LinePoint_a", "be_cmn_Attack_MagicBeam_a", "be_cmn_DrawTop_Arrow_a",
    ];

    /// <summary>
    /// Evaluated lazily: the tables are loaded when the pages are enumerated, and effects are made
    /// only once a page is built.
    /// </summary>
    public static IEnumerable<Page> All => Named().SelectMany(group => Split(group.Title, group.Names));

    private static IEnumerable<(string Title, IEnumerable<string?> Names)> Named()
    {
        var tables = MasterTables.Load();
        var bullets = tables.Get<MstBulletRecord>();
        var sizes = tables.Get<MstUnitSizeRecord>();
        yield return ("Missiles", bullets.Select(bullet => bullet.Effect));
        yield return ("Areas",
        [
            .. bullets.Select(bullet => bullet.HitEffect), .. tables.Get<MstAreaCircleTypeRecord>().Select(area => area.Effect),
            .. sizes.SelectMany(size => new[]
            {
                size.AppearTemplate, size.ExplosionTemplate, size.ExplosionRushTemplate, size.ExplosionTowerTemplate,
            }),
            .. _others,
        ]);
    }

    /// <summary>
    /// OfType drops the nulls of rows without an effect. Doubles are removed within one title, not
    /// across both. 120 names would give pages of 50, 50 and 20, numbered from 1.
    /// </summary>
    private static IEnumerable<Page> Split(string title, IEnumerable<string?> names) => names.OfType<string>()
        .Where(name => name.StartsWith("be_", StringComparison.Ordinal)).Distinct().Chunk(OnPage)
        .Select((chunk, i) => new Page($"{title} {i + 1}", () => Build(chunk)));

    private static IEnumerable<SceneObject> Build(string[] names)
    {
        foreach (var thing in Field.Build())
            yield return thing;

        for (var i = 0; i < names.Length; i++)
        {
            yield return new Replay(names[i])
            {
                Transform =
                {
                    LocalPosition = new Vector3(i % Columns * 2.4f - 10.8f, 0, 5 - i / Columns * 2.7f),
                    LocalScale = new Vector3(names[i].Contains("_Area", StringComparison.Ordinal) ? AreaSize : 1),
                },
            }.SceneObject;
        }
    }

    /// <summary>Makes an effect anew every other second; what flies does so in a circle.</summary>
    private sealed class Replay(string name) : Component
    {
        private const float Seconds = 2;

        /// <summary>
        /// The case of letters counts for Hit and AREA but not for Bullet: a bullet's name that
        /// contains Hit stays in place.
        /// </summary>
        private readonly bool _flies = name.Contains("Bullet", StringComparison.OrdinalIgnoreCase)
            && !name.Contains("Hit", StringComparison.Ordinal)
            && !name.Contains("AREA", StringComparison.Ordinal);

        private SceneObject? _effect;
        /// <summary>
        /// Starts at 0, so the first update already creates the effect.
        /// </summary>
        private double _due;

        protected override void OnUpdate()
        {
            // Must precede the movement below, which relies on _effect being set.
            if (Time.Now >= _due)
                Restart();
            if (!_flies)
                return;

            var angle = (float)Time.Now * 3;
            var (sin, cos) = MathF.SinCos(angle);
            _effect!.Transform.LocalPosition = new Vector3(sin * 0.8f, 0.6f, cos * 0.8f); // made above
            // A quarter turn ahead of the angle is the direction of travel: at angle 0 the effect
            // stands at z = 0.8 and moves along x, so it faces 90 degrees.
            _effect.Transform.LocalEulerAngles = new Vector3(0, float.RadiansToDegrees(angle) + 90, 0);
        }

        private void Restart()
        {
            // Covers the first round, when there is no effect yet, and effects that are already
            // gone.
            _effect.IfAlive()?.Destroy();
            _effect = Assets.Get<SceneTemplate>(EffectBook.Path + name).Create(SceneObject);
            foreach (var line in _effect.GetAllBelow<LineRenderer>())
            {
                // Lines get a sample course in world space: 20 points from x = -1 to 0.9 around
                // this place, bent by a sine.
                line.SetPoints([.. Enumerable.Range(-10, 20)
                    .Select(i => Transform.Position + new Vector3(i * 0.1f, 0.1f, MathF.Sin(i * 0.3f)))]);
            }
            // What flies is made once and then only moved; the rest is replaced after two seconds.
            _due = Time.Now + (_flies ? double.PositiveInfinity : Seconds);
        }
    }
}
