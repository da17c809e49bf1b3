namespace Qel.Client.App;

/// <summary>A win, a loss or a draw: the sky, the word, and the player of the timeline that leads through the result.</summary>
internal sealed class ResultOutcome : Element
{
    public ResultOutcome(OutcomeLook look)
    {
        Stretch = 0;
        Word = new ResultWord(Words.Of(look.Word), look.Ink) { Y = 262 };
        Word.IsShown = Feast.IsShown = Flash.IsShown = false;
        Children =
        [
            new Image(look.Sky with { A = 0.88f }) { Stretch = 0, IsTarget = true },
            new Image(Art.Rays)
            {
                Width = 2100, Height = 2100, Y = 50, Color = new(1, 1, 1, look.Light),
                With = [new ClipPlayer { Clips = [Motions.Spin(60)] }],
            },
            Feast,
        ];
        Director = SceneObject.Add(new TimelinePlayer { PlaysWhenActivated = false, EndMode = EndMode.Hold });
    }

    public TimelinePlayer Director { get; }

    /// <summary>Stands before everybody.</summary>
    public ResultWord Word { get; }

    public Confetti Feast { get; } = new();

    /// <summary>The moment in which it is decided.</summary>
    public Image Flash { get; } = new(Color.White) { Stretch = 0 };
}
