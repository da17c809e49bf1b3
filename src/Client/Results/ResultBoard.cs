namespace Qel.Client.App;

/// <summary>The wooden board at the foot of the result screen, on which a panel tells what the battle has brought.</summary>
internal sealed class ResultBoard : Row
{
    public const float Wide = 1060;
    public const float Tall = 204;

    /// <summary>Below the figure, above the button.</summary>
    public const float Place = -134;

    /// <summary>Where a result without a board has its middle, between the word and the button.</summary>
    public const float MiddleWithout = -34;

    /// <summary>Where it goes on.</summary>
    public const float Below = -300;

    /// <summary>Right of the button that stands there, with room for a short message.</summary>
    public const float Beside = 385;

    /// <summary>So far down it is out of sight, on any screen.</summary>
    public const float Away = -540;

    public ResultBoard()
    {
        (Back, Padding, Gap, Align, Pack, Stretch) = (Art.Window, new Border(40, 20, 40, 22), 24, Align.Center, Align.Center, 0);
        With = [Animator];
    }

    /// <summary>Timelines move the board by it.</summary>
    public Animator Animator { get; } = new();
}
