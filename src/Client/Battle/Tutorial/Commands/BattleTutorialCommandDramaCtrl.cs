namespace Qel.Client.App;

/// <summary>Plays a story over the battle, as a whole or from tag to tag.</summary>
public sealed class BattleTutorialCommandDramaCtrl : BattleTutorialCommandBase
{
    /// <summary>Later lines of the script go on with it.</summary>
    private static DramaController? _drama;

    private BattleTutorialCommanDramaCtrlParam? _current;

    public enum Type
    {
        PlaytoEnd,
        PlaytoTag,
        ResumetoTag,
        ResumetoEnd,
    }

    private bool EndsAtTag => _current?.PlayType is Type.PlaytoTag or Type.ResumetoTag;

    public override void InitMst(int index)
    {
        if (MasterdataManager.Get<MstBtltutCmdDramaCtrlRecord>(index) is not { } row)
            return;

        var name = MasterdataManager.Get<MstTutorialDramaRecord>(row.Drama)?.Value ?? "";
        _current = new(TypeOf(row.Type), (MstTutorialDramaEnum)row.Drama, name, row.Tag ?? "");
        if (_current.PlayType is Type.PlaytoEnd or Type.PlaytoTag)
            _drama = DramaManager.Instance.Play(name);
        else
            _drama?.Resume();
    }

    public override void Update()
    {
        if (EndsAtTag)
            _drama?.PauseTag(_current!.Tag); // EndsAtTag has looked at it
    }

    /// <summary>A story that isn't there is over.</summary>
    public override bool IsEnd() => _drama is null || _current is null || (EndsAtTag ? _drama.IsPaused : !_drama.IsPlaying);

    public override void ForceEnd()
    {
        _drama?.Stop();
        _drama = null;
    }

    private static Type TypeOf(int column) => column switch
    {
        2 => Type.PlaytoTag,
        3 => Type.ResumetoEnd,
        4 => Type.ResumetoTag,
        _ => Type.PlaytoEnd,
    };
}

/// <summary>What a line of the script wants of a story.</summary>
public sealed record BattleTutorialCommanDramaCtrlParam(
    BattleTutorialCommandDramaCtrl.Type PlayType, MstTutorialDramaEnum Drama, string DramaName, string Tag);
