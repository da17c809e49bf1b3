using Qel.Client.App;
using Qel.Content.Master;
using static Qel.Client.App.DramaCommand;

namespace Qel.Content.Tutorial;

/// <summary>A step of a story as its author writes it: what is said stands in both languages.</summary>
internal sealed record Line(DramaCommand Command, Text? Words = null)
{
    /// <summary>Pemble comes in, or somebody else.</summary>
    public static Line Enter(FaceType face = FaceType.Normal) => new(new DramaCommand { Command = CommandType.InChara, Face = face });

    public static Line Leave() => new(new DramaCommand { Command = CommandType.OutChara });

    /// <summary>The whole figure says something, in a large balloon.</summary>
    public static Line Say(string japanese, string english, FaceType face = FaceType.Normal, BalloonType balloon = BalloonType.Normal) =>
        Speak(CommandType.Talk, japanese, english, face, balloon, default);

    /// <summary>Only her face looks out beside the balloon, so that the screen below can be seen.</summary>
    public static Line Hint(
        string japanese, string english, FaceType face = FaceType.Normal,
        PositionType at = PositionType.Center, BalloonType balloon = BalloonType.Normal) =>
        Speak(CommandType.SmallTalk, japanese, english, face, balloon, at);

    /// <summary>The story holds here until whoever plays it lets it go on.</summary>
    public static Line Stop(string tag) => new(new DramaCommand { Command = CommandType.Tag, Message = tag });

    /// <summary>Sentences go on by themselves from here on.</summary>
    public static Line GoOnAfter(string seconds) => new(new DramaCommand { Command = CommandType.Auto, Message = seconds });

    private static Line Speak(
        CommandType command, string japanese, string english, FaceType face, BalloonType balloon, PositionType position) =>
        new(
            new DramaCommand { Command = command, Message = japanese, Face = face, Balloon = balloon, Position = position },
            (japanese, english));
}
