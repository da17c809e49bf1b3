using Qel.Engine;

namespace Qel.Game;

/// <summary>Plays all clips beside it, one after another, for two seconds each.</summary>
internal sealed class Rehearsal : Component
{
    private const float Seconds = 2;

    private int _index;
    private double _due;

    protected override void OnUpdate()
    {
        if (Time.Now < _due || SceneObject.Get<ClipPlayer>() is not { } player)
            return;

        var clip = player.Clips[_index++ % player.Clips.Count];
        player.Stop();
        player.Play(clip.Name);
        _due = Time.Now + MathF.Max(Seconds, clip.Length);
    }
}
