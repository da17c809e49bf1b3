using System.Globalization;
using System.Text.RegularExpressions;

namespace Qel.Client.App;

/// <summary>A row with one of a card's figures. It can count up to what a new level has brought.</summary>
public sealed partial class DeckItemUnitStatus : QelElement
{
    public const float RowHeight = 46;

    private const float CountDelay = 1;

    /// <summary>These share their sign with others and take another colour.</summary>
    private static readonly MstStatusTypeEnum[] _tinted = [MstStatusTypeEnum.MoveSpeedAir, MstStatusTypeEnum.DamageRange];

    private readonly Image _shade = new(Art.Hollow)
    {
        Stretch = 0, IsOutsideLayout = true, Color = Color.White with { A = 0.6f }, IsShown = false,
    };
    private readonly Image _icon = new() { Width = 34, Height = 34 };
    private readonly Label _title = new() { Font = Fonts.Body, Fit = (15, 22), Grow = 1, Height = 32 };
    private readonly Label _value = new() { Font = Fonts.Head, Height = 34, Alignment = Anchor.MiddleRight };
    private readonly Label _gain = new()
    {
        Font = Fonts.Strong, Width = 72, Height = 30, Fit = (15, 22), Alignment = Anchor.MiddleRight, Color = Inks.Gain,
    };
    private readonly OvButton _info;
    private List<UnitStatusInfo> _details = [];
    private bool _isLevelUp;
    private bool _isSkipped;

    public DeckItemUnitStatus()
    {
        Height = RowHeight;
        _info = new OvButton(Art.IconInfo, ButtonLook.RoundSky, ToggleInfo)
        {
            Width = 38, Height = 38, IsShown = false, With = [new BalloonCloser()],
        };
        Layout = new Row
        {
            Padding = new Border(12, 4, 14, 4), Gap = 8, Align = Align.Center,
            Children = [_shade, _icon, _title, _info, _value, _gain],
        };
    }

    /// <summary>Every other row is, so that the eye stays in its line.</summary>
    public bool IsShaded { init => _shade.IsShown = value; }

    /// <summary>Leaves a column for what the next level adds, so that values stand below each other.</summary>
    public bool HasGains { init => _gain.IsShown = value; }

    /// <param name="type">Has the sign.</param>
    /// <param name="label">What it is.</param>
    /// <param name="text">How much it is.</param>
    /// <param name="lvup">What the next level adds; empty if nothing.</param>
    public void InitData(MstStatusTypeEnum type, string label, string text, string lvup = "")
    {
        if (SpriteManager.Exists && MasterdataManager.Get<MstStatusTypeRecord>((long)type)?.IconName is { } sign)
            _icon.Sprite = SpriteManager.Instance.GetUnitStatusIcon(sign);
        _icon.Color = _tinted.Contains(type) ? Color.Rgb(0xF8A100) : Color.White;
        _title.Text = label;
        Write(text);
        _isLevelUp = lvup.Length > 0;
        _gain.Text = _isLevelUp ? "+" + lvup : "";
        _info.IsShown = false;
    }

    /// <summary>A button shows these lines in a balloon.</summary>
    public void ActivateInfoButton(List<UnitStatusInfo> info) => (_info.IsShown, _details) = (true, info);

    /// <summary>Counts from one value to another, or both parts of a pair at once.</summary>
    public void PlayLevelUpCountUp(string from, string to, string unit)
    {
        _isSkipped = false;
        var pair = Pair().Match(from);
        var sign = pair.Groups["sign"].Value;
        StartRoutine(CountingUp(PartsOf(from), PartsOf(to), sign, unit));

        string[] PartsOf(string value) => sign.Length > 0 ? value.Split(sign) : [value];
    }

    public void CountUpSkip() => _isSkipped = true;

    [GeneratedRegex("(?<sign>[x～–×])")]
    private static partial Regex Pair();

    private static string Write(float from, float to, float part) =>
        float.IsInteger(from) && float.IsInteger(to)
            ? MathF.Floor(float.Lerp(from, to, part)).ToString(CultureInfo.InvariantCulture)
            : float.Lerp(from, to, part).ToString("F1", CultureInfo.InvariantCulture);

    private IEnumerator CountingUp(string[] from, string[] to, string sign, string unit)
    {
        for (var waited = 0f; waited < CountDelay && !_isSkipped; waited += Time.Delta)
            yield return null;

        var ends = from.Zip(to).Select(pair => (From: NumberOf(pair.First), To: NumberOf(pair.Second))).ToArray();
        if (!ends.All(end => end is { From: not null, To: not null }))
            yield break;

        for (var part = 0f; part < 1 && !_isSkipped; part += Time.Delta)
        {
            Show(string.Join(sign, ends.Select(end => Write(end.From!.Value, end.To!.Value, part)))); // asked above
            yield return null;
        }

        Show(string.Join(sign, to));

        void Show(string value) => Write(string.Format(CultureInfo.InvariantCulture, unit, value));
    }

    private static float? NumberOf(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>Numbers are larger than words.</summary>
    private void Write(string text)
    {
        _value.Font = NumberOf(text) is null ? Fonts.Strong : Fonts.Head;
        _value.Text = text;
    }

    private void ToggleInfo()
    {
        if (!BalloonManager.IsDoneAll())
        {
            BalloonManager.CloseAll();
            return;
        }

        if (SceneObject.GetAbove<Canvas>() is { } canvas
            && canvas.Rect.FromScreen(_info.Rect.ToScreen(default, canvas.Camera), canvas.Camera) is { } place)
        {
            BalloonManager.Open(DeckBalloonUnitStatus.PointingTo(place, _details, _isLevelUp));
        }
    }

    /// <summary>A balloon goes when something else is pressed, and with the window.</summary>
    private sealed class BalloonCloser : Component, IDeselectHandler
    {
        public void OnDeselect() => BalloonManager.CloseAll();
    }
}
