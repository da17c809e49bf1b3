/*
 * Makes the full set of clips for a figure from its gait, its strike and its bone names. Of looks
 * the set up in a shared cache, and Make fills it on the first request by wrapping the motions of
 * Steps, Blows and Fates. Sounds and effects depend on the single figure, so they stay out of the
 * cache and are added to copies on each call. Blow ties these events to the moment the attack
 * lands, so it must match the motion in Blows.
 */
using System.Collections.Concurrent;
using Qel.Content.Effects;
using Qel.Engine;
using AttackEffects = Qel.Content.Sound.AttackEffects;

namespace Qel.Content.Figures;

/// <summary>
/// All clips of a figure follow from how it walks and how it strikes, so a new figure has them at once. Figures that
/// agree in both share them.
/// </summary>
internal static class Moves
{
    /// <summary>When an attack's blow lands, in seconds.</summary>
    public const float Blow = 0.4f;

    /// <summary>
    /// The key holds the bone names as text, so figures share clips only if that text agrees too.
    /// Two threads may both make a set, but one is kept.
    /// </summary>
    private static readonly ConcurrentDictionary<(Gait, Strike, string), IReadOnlyList<Clip>> _made = new();

    /// <summary>Figures of one kind differ only by what is heard of them.</summary>
    public static IReadOnlyList<Clip> Of(Figure figure)
    {
        var (gait, strike, names) = (figure.Gait, figure.Strike, figure.Bones);
        var clips = _made.GetOrAdd((gait, strike, names.ToString()), _ => [.. Make(gait, strike, names)]);
        // The cached clips are shared, so events go on a copy made by the with expression. Figures
        // with ComesOut set go without Summon.
        return [.. clips.Where(clip => !figure.ComesOut || clip.Name != "Summon")
            .Select(clip => EventsOf(figure, clip.Name).ToArray() is { Length: > 0 } events ? clip with { Events = events } : clip)];
    }

    /// <summary>What a blow sounds like that needs no special weapon.</summary>
    public static string WeaponOf(Strike strike) => strike switch
    {
        Strike.Slash => "sword",
        Strike.Slam => "lighthammer",
        Strike.Cast => "magicbullet",
        Strike.Throw => "staff",
        Strike.Ram => "headbutt",
        Strike.Shoot => "arrow",
        Strike.Thrust => "spear",
        Strike.Blow => "melody",
        Strike.Spin => "sword_02",
        _ => "gun",
    };

    /// <summary>A blow is heard, and seen where it lands; shots show their own hits.</summary>
    private static IEnumerable<ClipEvent> EventsOf(Figure figure, string clip)
    {
        if (figure.Cry is { } cry && cry.Clip == clip)
            yield return new ClipEvent(0, "PlaySe") { Text = cry.Sound };
        if (clip != "Attack")
            yield break;

        // The sound starts early by the length of its swing, so that its hit falls on the blow: a
        // swing of 0.15 starts at 0.25 seconds.
        yield return new ClipEvent(Blow - AttackEffects.SwingOf(figure.Weapon), "PlaySe") { Text = "se_btl_attack_" + figure.Weapon };
        if (figure.Strike is not (Strike.Slash or Strike.Slam or Strike.Ram or Strike.Thrust or Strike.Spin))
            yield break;

        yield return new ClipEvent(Blow, "PlayEffect") { Object = EffectBook.Path + "be_cmn_Blow_a", Int = 30 }; // turned like the figure
        yield return new ClipEvent(Blow, "SetPositionY") { Float = 0.55f };
        yield return new ClipEvent(Blow, "SetPositionZ") { Float = 0.75f };
    }

    private static IEnumerable<Clip> Make(Gait gait, Strike strike, BoneNames names)
    {
        yield return Loop("Idle_lp", 1.4f, (puppet, t) =>
        {
            Steps.Breathe(puppet, t);
            Steps.Hover(puppet, gait, t);
        });
        // A building gets no walks and no Down, and has its own way to appear and to die. Attack
        // and the shows below are made for it as well.
        if (gait == Gait.Still)
        {
            yield return Once("Summon", 0.6f, Fates.Grow);
            yield return Once("Dead", 0.8f, Fates.Collapse);
        }
        else
        {
            foreach (var clip in MakeWalks())
                yield return clip;
            yield return Once("Summon", 0.7f, Fates.Summon);
            yield return Once("Dead", 1, Fates.Die);
            yield return Once("Down", 0.5f, Fates.Fall);
        }

        yield return Once("Attack", 0.9f, (puppet, t) =>
        {
            Steps.Hover(puppet, gait, t);
            Blows.Hit(puppet, strike, t);
        });
        foreach (var clip in MakeShows())
            yield return clip;

        IEnumerable<Clip> MakeWalks()
        {
            // Seconds for one loop of the walk. The dash reuses the motion in 70 percent of that
            // time, so 0.56 becomes about 0.39.
            var step = gait switch
            {
                Gait.Hopper => 0.62f,
                Gait.Flyer or Gait.Floater => 0.9f,
                Gait.Heavy or Gait.Creeper => 1.1f,
                _ => 0.56f,
            };
            yield return Loop("Walk_lp", step, (puppet, t) => Steps.Walk(puppet, gait, t));
            yield return Loop("Dash_lp", step * 0.7f, (puppet, t) =>
            {
                Steps.Walk(puppet, gait, t);
                puppet[Bone.Body].Turn(14);
            });
        }

        IEnumerable<Clip> MakeShows()
        {
            yield return Hold("Damage", 0.3f, Hovering(Fates.Hurt));
            yield return Hold("KnockBack", 0.5f, Hovering(Fates.FlyBack));
            yield return Hold("Suspend", 0.4f, Hovering((puppet, t) => puppet[Bone.Head].Turn(18 * Ease.InOut(t))));
            yield return Loop("Stun_lp", 1.2f, Hovering(Fates.Reel));
            yield return Once("Sally", 1.2f, Hovering(Fates.Cheer));
            yield return Once("Sign", 0.6f, Hovering(Fates.Cheer));
            yield return Once("Count", 3, Hovering(Fates.Brace));
            yield return Loop("DrawWait_lp", 0.8f, Hovering(Fates.Brace));
            yield return Loop("DrawMove_lp", 0.5f, Hovering(Fates.Rush));
            // Plays only the first 62 percent of the strike and holds there. The blow, at 0.4 /
            // 0.9 = 0.44 of the attack, is reached after about 0.5 of these 0.7 seconds.
            yield return Hold("DrawAttack", 0.7f, Hovering((puppet, t) => Blows.Hit(puppet, strike, t * 0.62f)));
        }

        // Keeps flyers and floaters in the air during a motion that knows nothing of the gait.
        // Summon, Dead and Down are made without it.
        Action<Puppet, float> Hovering(Action<Puppet, float> motion) => (puppet, t) =>
        {
            Steps.Hover(puppet, gait, t);
            motion(puppet, t);
        };

        Clip Loop(string name, float seconds, Action<Puppet, float> motion) => Bake(name, seconds, motion, WrapMode.Loop);
        Clip Once(string name, float seconds, Action<Puppet, float> motion) => Bake(name, seconds, motion, WrapMode.Once);
        Clip Hold(string name, float seconds, Action<Puppet, float> motion) => Bake(name, seconds, motion, WrapMode.Hold);

        Clip Bake(string name, float seconds, Action<Puppet, float> motion, WrapMode wrap) =>
            new Clip((pose, t) => motion(new Puppet(pose, names), t), seconds) { Name = name, Wrap = wrap }.Bake();
    }
}
