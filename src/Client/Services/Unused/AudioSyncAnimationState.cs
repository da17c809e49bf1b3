namespace Qel.Client.App;

/// <summary>Plays sounds at set moments of an animator's state, each once for every time that the state is entered.</summary>
public sealed class AudioSyncAnimationState(params IReadOnlyList<AudioSyncAnimationState.InputData> input) : StateScript
{
    private readonly List<InputData> _play = [];

    public enum Type
    {
        Se,
        Voice,
    }

    /// <summary>A sound with its moment: the first pass of the state runs from 0 to 1.</summary>
    public sealed record InputData(Type Type, string QueueName, float StartTimeNormalized);

    public void Stop() => _play.Clear();

    protected override void OnEnter(Animator animator)
    {
        _play.Clear();
        _play.AddRange(input.Where(sound => sound.StartTimeNormalized >= animator.NormalizedTime));
    }

    protected override void OnUpdate(Animator animator)
    {
        foreach (var sound in _play.FindAll(sound => sound.StartTimeNormalized < animator.NormalizedTime))
        {
            _play.Remove(sound);
            AudioPlayer player = sound.Type == Type.Se ? Audio.Se : Audio.Voice;
            player.Play(sound.QueueName);
        }
    }

    protected override void OnLeave(Animator animator) => Stop();
}
