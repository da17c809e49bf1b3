namespace Qel.Client.App;

/// <summary>The card that did most, as large as it will ever be.</summary>
public sealed class ResultMvpBackGround : QelElement
{
    /// <summary>It stands between the word and the board.</summary>
    private const float Size = 290;

    /// <summary>Where there is no board.</summary>
    private const float LargeSize = 380;

    private readonly Image _shadow = new()
    {
        X = 12, Y = -12, Width = Size, Height = Size, PreserveAspect = true, Enabled = false, Color = Inks.Ink with { A = 0.25f },
    };
    private readonly Image _figure = new()
    {
        Width = Size, Height = Size, PreserveAspect = true, Enabled = false,
        With = [new ClipPlayer { Clips = [Motions.Invite(16, 2.4f)] }],
    };

    public ResultMvpBackGround()
    {
        (Y, Width, Height) = (78, Size, Size);
        Children = [_shadow, _figure];
    }

    public void Init(MstCardEnum id)
    {
        if (MasterdataManager.Get<MstCardRecord>((long)id) is { ImageName: { } name } card)
            SpriteManager.GetCardWhole(name, card.CardType, Show);
    }

    /// <summary>Takes the board's room too.</summary>
    public void Enlarge()
    {
        Y = ResultBoard.MiddleWithout;
        (_shadow.Width, _shadow.Height, _figure.Width, _figure.Height) = (LargeSize, LargeSize, LargeSize, LargeSize);
    }

    private void Show(Sprite picture)
    {
        _shadow.Reveal(picture);
        _figure.Reveal(picture);
    }
}
