/*
 * Plays cues through one current source. A play that names a sheet goes through WhenLoaded, which
 * starts the cue at once or leaves it to a routine that loads and registers the sheet first. Loads
 * and fades run as routines on the current source, so stopping its routines gives up both. A
 * cross-fade swaps the current source with a second one. Initialize has to come first: until then
 * plays and stops do nothing, while members that need Source throw.
 */
namespace Qel.Client;

/// <summary>
/// Plays cues out of sheets that it loads when they are first needed. So many sheets stay registered; the oldest goes
/// first. Streaming sheets keep their sounds in a file of their own.
/// </summary>
public sealed class CuePlayer(int maxCueCount = 10, bool isStreaming = true) : IAudioPlayer
{
    /// <summary>
    /// In order of registration, the oldest first; playing from a sheet doesn't move it.
    /// </summary>
    private readonly List<string> _cueSheets = [];
    private CueSource? _source;
    private CueSource? _crossFadeSource;

    /// <summary>
    /// Follows the life of the source: once that is gone, Initialize builds a new one.
    /// </summary>
    public bool IsInitialized => _source.IsAlive();

    public SoundKind Kind { get; init; }

    public string AssetPath { get; set; } = "";

    public float Volume
    {
        get;
        set
        {
            field = value;
            SetLevel(Source, 1);
        }
    } = 1;

    public float SystemVolume
    {
        get;
        set
        {
            field = value;
            SetLevel(Source, 1);
        }
    } = 1;

    private CueSource Source =>
        _source.IsAlive() ? _source : throw new InvalidOperationException("The sound player isn't initialized.");

    /// <summary>A second call only moves the player to another folder.</summary>
    public void Initialize(string name, string path, SceneObject? parent)
    {
        AssetPath = path;
        if (IsInitialized)
            return;

        // Sheets belong to their source, which is replaced here.
        Clear();
        _source = CreateSource(name, parent);
    }

    public void Load(string cueSheetName)
    {
        if (!IsLoadFinished(cueSheetName))
            Source.StartRoutine(LoadCuesheet(cueSheetName, () => { }));
    }

    public bool IsLoadFinished(string cueSheetName) => _cueSheets.Contains(cueSheetName);

    /// <summary>Nothing is heard before the player has started.</summary>
    public IAudioStatus Play(string name)
    {
        if (!IsInitialized)
            return new CueAudioStatus();

        var status = new CueAudioStatus();
        // The status gets its playback before it is returned, since nothing has to be loaded here.
        status.SetPlayback(PlayImpl(name));
        return status;
    }

    /// <inheritdoc cref="Play(string)"/>
    public IAudioStatus Play(string cueSheetName, string name) =>
        IsInitialized ? WhenLoaded(cueSheetName, () => PlayImpl(name)) : new CueAudioStatus();

    /// <summary>Also gives up what waits for its sheet.</summary>
    public void Stop(bool fade, float duration)
    {
        if (!IsInitialized)
            return;

        // Comes before the fade is started, which would otherwise be ended along with the other
        // routines.
        GiveUpRoutines();
        if (fade)
            Source.StartRoutine(ProcFade(1, 0, duration, isStop: true));
        else
            Source.Stop();
    }

    /// <inheritdoc cref="Play(string)"/>
    public IAudioStatus CrossFade(string cueSheetName, string name, float duration) =>
        IsInitialized ? WhenLoaded(cueSheetName, () => CrossFadeImpl(name, duration)) : new CueAudioStatus();

    public void Fade(float from, float to, float duration)
    {
        // Ends an earlier fade, so that two don't set the level against each other.
        GiveUpRoutines();
        Source.StartRoutine(ProcFade(from, to, duration, isStop: false));
    }

    public void Pause() => Source.Pause();

    public void Resume() => Source.Resume();

    public void Clear()
    {
        // Stopping first also ends loads under way, which would register their sheets again after
        // the list is emptied. Without a source it does nothing, so Initialize can call this
        // method too.
        Stop(false, 0);
        _cueSheets.ForEach(CueSheets.Remove);
        _cueSheets.Clear();
    }

    /// <summary>
    /// Maps 0 to 1 onto the full width: 0 is one edge, 0.5 the middle, and 0.75 gives half the
    /// widest angle. Values outside are clamped.
    /// </summary>
    public void SetPan2d(float pan2d) =>
        Source.PanAngle = (2 * Math.Clamp(pan2d, 0, 1) - 1) * CueSource.WidestAngle;

    public void SetSelectorLabel(string selector, string label) => Source.SetSelectorLabel(selector, label);

    private CueSource CreateSource(string name, SceneObject? parent)
    {
        var source = new CueSource { Name = name, Kind = Kind };
        if (parent.IsAlive())
        {
            source.SceneObject.SetParent(parent);
            return source;
        }

        // Without a parent the source has to outlast the scene by itself.
        source.SceneObject.SurvivesSceneLoads = true;
        Scenes.Place(source.SceneObject);
        return source;
    }

    private static string WavePath(string path) => path.Replace(".acb", ".awb", StringComparison.Ordinal);

    /// <summary>The answer is bound to the sound when that begins, which is at once if the sheet is there.</summary>
    private CueAudioStatus WhenLoaded(string cueSheetName, Func<CuePlayback> play)
    {
        // The caller gets this object at once and the routine fills the same one later, so a stop
        // or pause made meanwhile still counts.
        var status = new CueAudioStatus();
        if (IsLoadFinished(cueSheetName))
            status.SetPlayback(play());
        else
            Source.StartRoutine(LoadCuesheet(cueSheetName, () => status.SetPlayback(play())));
        return status;
    }

    private IEnumerator LoadCuesheet(string cueSheetName, Action callback)
    {
        var path = $"{AssetPath}/{cueSheetName}.acb";
        var sheet = AssetManager.Instance.Load<object>(path);
        // Both files are requested before the first wait, so they can load side by side; a
        // streaming sheet needs both.
        foreach (var request in isStreaming ? [AssetManager.Instance.Load<object>(WavePath(path)), sheet] : new[] { sheet })
        {
            while (!request.IsDone)
            {
                // Ends without the callback. The sheet stays unregistered, so a later play asks
                // for it again.
                if (request.IsError)
                    yield break;
                yield return null;
            }
        }

        // Registered before the callback, which plays from it.
        AddCueSheet(sheet.FullPath ?? path, cueSheetName);
        callback();
    }

    private void AddCueSheet(string path, string cueSheetName)
    {
        // Two plays may have asked for the same sheet.
        var isKnown = _cueSheets.Remove(cueSheetName);
        // A known sheet isn't added twice, but moves to the end as the newest. One that can't be
        // added stays off the list.
        if (!isKnown && CueSheets.Add(cueSheetName, path, isStreaming ? WavePath(path) : null) is null)
            return;

        _cueSheets.Add(cueSheetName);
        if (_cueSheets.Count <= maxCueCount)
            return;

        // One call adds at most one name, so removing one is enough: with room for two, a and b
        // followed by c drops a.
        CueSheets.Remove(_cueSheets[0]);
        _cueSheets.RemoveAt(0);
    }

    private CuePlayback PlayImpl(string name)
    {
        // A faded stop leaves the source at level 0, so the full level is set before the cue
        // starts.
        SetLevel(Source, 1);
        return Source.Play(name);
    }

    /// <summary>Ends what was fading out, which would otherwise go on for ever beside the new sounds.</summary>
    private void GiveUpRoutines()
    {
        Source.StopAllRoutines();
        if (_crossFadeSource.IsAlive())
            _crossFadeSource.Stop();
    }

    private CuePlayback CrossFadeImpl(string name, float duration)
    {
        GiveUpRoutines();
        // An interrupted fade may have left another level, and the cross-fade starts the outgoing
        // sound from full.
        SetLevel(Source, 1);
        var outgoing = Source;
        // The idle source of the last cross-fade is used again, so the two take turns.
        var incoming = _crossFadeSource.IsAlive() ? _crossFadeSource : CreateSource("CrossFade", outgoing.SceneObject);
        (_source, _crossFadeSource) = (incoming, outgoing);
        // Needs the swap above, because PlayImpl plays on the current source.
        var playback = PlayImpl(name);
        incoming.StartRoutine(ProcCrossFade(incoming, outgoing, duration));
        return playback;
    }

    private IEnumerator ProcFade(float from, float to, float duration, bool isStop)
    {
        // Held for the whole fade, so that it stays with the source it began on.
        var source = Source;
        // From 1 to 0 over one second with steps of 0.25 the levels are 1, 0.75, 0.5 and 0.25. A
        // duration of 0 skips the loop, and with it the division.
        for (var time = 0f; time < duration; time += Time.Delta)
        {
            SetLevel(source, float.Lerp(from, to, time / duration));
            yield return null;
        }

        // The steps seldom land on the end, so the last level is set exactly.
        SetLevel(source, to);
        if (isStop)
            source.Stop();
    }

    private IEnumerator ProcCrossFade(CueSource incoming, CueSource outgoing, float duration)
    {
        for (var time = 0f; time < duration; time += Time.Delta)
        {
            // The two factors add up to 1 at each step.
            SetLevel(incoming, time / duration);
            SetLevel(outgoing, 1 - time / duration);
            yield return null;
        }

        SetLevel(incoming, 1);
        // Stopped but kept, ready to come in at the next cross-fade.
        outgoing.Stop();
    }

    /// <summary>
    /// The factor isn't stored, so each step works from the volumes that hold just then: 0.5 and
    /// 0.8 with factor 0.5 give 0.2.
    /// </summary>
    private void SetLevel(CueSource source, float factor) => source.Volume = Volume * SystemVolume * factor;
}
