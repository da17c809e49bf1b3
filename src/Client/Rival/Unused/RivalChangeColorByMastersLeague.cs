namespace Qel.Client.App;

/// <summary>Gives a text or picture the colour of the player's league.</summary>
public sealed class RivalChangeColorByMastersLeague : QelBehaviour
{
    private readonly ColorType _colorType;
    private TextElement? _text;
    private Image? _image;

    /// <param name="colorType">Which of its two colours.</param>
    /// <param name="text">Null for what stands on the same object, if nothing else is named.</param>
    /// <param name="image">The same.</param>
    public RivalChangeColorByMastersLeague(ColorType colorType, TextElement? text = null, Image? image = null)
    {
        _colorType = colorType;
        _text = text;
        _image = image;
    }

    public enum ColorType
    {
        MainColor,
        TextColor,
    }

    protected override void OnEnabled()
    {
        if (!_text.IsAlive() && !_image.IsAlive())
            (_text, _image) = (SceneObject.Get<TextElement>(), SceneObject.Get<Image>());
        var league = RivalManager.Exists ? RivalManager.Instance.UserMastersLeagueId : MstLeagueIdEnum.LEAGUE1;
        var color = _colorType == ColorType.TextColor
            ? RivalColorManager.GetMastersTextColor(league)
            : RivalColorManager.GetMastersMainColor(league);
        if (_text.IsAlive())
            _text.Color = color;
        if (_image.IsAlive())
            _image.Color = color;
    }
}
