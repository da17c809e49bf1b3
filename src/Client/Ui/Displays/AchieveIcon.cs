namespace Qel.Client.App;

/// <summary>A title on its plate.</summary>
public sealed class AchieveIcon : QelElement
{
    public const float PlateWidth = 300;
    public const float PlateHeight = 64;

    /// <summary>Left and right of the title are the plate's rim and its tails.</summary>
    private const float TextMargin = 0.115f;

    private const string Masters = "Achieve_Masters";

    /// <summary>Plates of the ranking become finer with each time that the title is won again, up to this one.</summary>
    private const int FinestPlate = 5;

    /// <summary>Titles that the player hasn't won lie in the shade.</summary>
    private static readonly Color _shade = new(0.35f, 0.33f, 0.42f);

    /// <summary>By the names that the colours of letters have in master data.</summary>
    private static readonly Dictionary<string, Font> _letters = new()
    {
        ["Milk"] = Fonts.Label, ["Gold"] = Fonts.Label with { Color = Inks.Gold.Mix(Color.White, 0.35f) },
        ["Mint"] = Fonts.Label with { Color = Color.Rgb(0xC9FFD9) }, ["Peach"] = Fonts.Label with { Color = Color.Rgb(0xFFD9CF) },
    };

    private readonly Image _back = new() { Stretch = 0, Enabled = false };
    private readonly Label _text = new() { Stretch = 0, Font = Fonts.Label, Alignment = Anchor.MiddleCenter };
    private readonly Panel _offset;
    private LoadState<object>? _loader;
    private OvButton? _btn;
    private Action<long>? _onClick;
    private long _seqId;

    public AchieveIcon()
    {
        (Width, Height) = (PlateWidth, PlateHeight);
        _offset = new Panel { Stretch = 0, Children = [_text] };
        Children = [_back, _offset];
    }

    /// <param name="seqId">Its place in a list, which a press tells.</param>
    /// <param name="titleId">Nothing changes for one that doesn't exist.</param>
    /// <param name="acquired">The player has won it.</param>
    /// <param name="getCount">How often.</param>
    public void Init(int seqId, long titleId, bool acquired, long getCount = 0)
    {
        if (MasterdataManager.Get<MstAchieveRecord>(titleId) is not { } title
            || MasterdataManager.Get<MstAchievePlateRecord>(title.Plate) is not { } plate)
        {
            return;
        }

        _seqId = seqId;
        var scale = Height / PlateHeight;
        (_offset.X, _offset.Y) = (title.PositionX * scale, title.PositionY * scale);
        _offset.Transform.LocalEulerAngles = new(0, 0, title.RotationZ);
        _text.Stretch = new Border(Width * TextMargin, Height * 0.1f, Width * TextMargin, Height * 0.14f);
        if (_letters.TryGetValue(MasterdataManager.Get<MstAchieveLettercolorRecord>(title.Lettercolor)?.Image ?? "", out var font))
            _text.Font = acquired ? font : font with { Color = Inks.Stone };
        _text.Fit = (15, MathF.Max(15, MathF.Round(Height * 0.42f)));
        _text.Text = title.Name ?? "";
        _back.Tint = acquired ? Color.White : _shade;
        _loader?.Cancel();
        _loader = SpriteManager.GetAchieveIcon(GetPlateImage(plate.Image ?? "", getCount), _back.Reveal);
    }

    /// <summary>A press tells the plate's place in its list. Drags that begin on it are passed on.</summary>
    public void AttachButton(Action<long> callback, TouchEventTriggerManager? touchEvent = null)
    {
        _onClick = callback;
        if (!_btn.IsAlive())
            _btn = Add(new OvButton(OnClick) { Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()] });
        if (touchEvent.IsAlive())
            _btn.SceneObject.Add(new BypassTouchEventTriggerManager { TouchEvent = touchEvent });
    }

    public void OnClick() => _onClick?.Invoke(_seqId);

    internal static string GetPlateImage(string image, long getCount) =>
        Math.Min(getCount - 1, FinestPlate) is >= 1 and var again
        && image is ['A', .., '_', '0', '0', '1' or '2' or '3' or '4']
        && image.Length == Masters.Length + 4
        && image.StartsWith(Masters, StringComparison.Ordinal)
            ? $"{Masters}{again:D2}{image[^4..]}"
            : image;
}
