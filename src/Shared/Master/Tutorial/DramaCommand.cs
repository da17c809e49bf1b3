namespace Qel.Client.App;

/// <summary>One step of a story.</summary>
public sealed record DramaCommand
{
    public enum CommandType
    {
        Talk,
        SmallTalk,
        InChara,
        OutChara,
        Tag,
        Auto,
        SmallTalkNoShadow,
    }

    public enum PositionType
    {
        Top,
        Center,
        Bottom,
    }

    public enum BalloonType
    {
        Normal,
        Shout,
        Think,
    }

    public enum FaceType
    {
        Normal,
        Sweat,
        Embarrassed,
        Point,
        Guest,
    }

    public CommandType Command { get; init; }

    /// <summary>Of a small balloon.</summary>
    public PositionType Position { get; init; }

    public BalloonType Balloon { get; init; }

    public FaceType Face { get; init; }

    /// <summary>What is said, the name of a tag, or the seconds after which sentences go on by themselves.</summary>
    public string Message { get; init; } = "";

    public bool IsSmallTalk => Command is CommandType.SmallTalk or CommandType.SmallTalkNoShadow;
}

/// <summary>A story.</summary>
public sealed record DramaCommandContainer(DramaCommand[] Commands);
