/// <summary>Stands for one page of several, and chooses it.</summary>
public sealed class PageIconManager : QelElement
{
    private readonly Sprite _chosen;
    private readonly Sprite _other;
    private readonly Image _image;
    private readonly OvButton _button = new() { Se = OvButton.SeType.None };
    private readonly Label _pageText = new()
    {
        Stretch = 2, Font = Fonts.Strong, Fit = (15, 23), Alignment = Anchor.MiddleCenter,
    };

    private int _pageNum = -1;
    private int _nowSelected = -1;

    public PageIconManager() : this(Art.SlipChosen, Art.Slip)
    {
    }

    /// <param name="chosen">While its page shows.</param>
    /// <param name="other">While another one does.</param>
    public PageIconManager(Sprite chosen, Sprite other)
    {
        _chosen = chosen;
        _other = other;
        _image = new Image(other) { IsTarget = true };
        (Width, Height) = (52, 44);
        With = [_image, _button];
        Children = [_pageText];
    }

    /// <param name="num">The page that it stands for, from 1.</param>
    public void Init(int num)
    {
        _pageNum = num;
        ChangeTitle($"{num:00}");
    }

    public void ChangeTitle(string name) => _pageText.Text = name;

    /// <summary>Tells it which page shows.</summary>
    public void IsSelected(int num)
    {
        if (_pageNum < 0)
            return;

        _nowSelected = num;
        _image.Sprite = num == _pageNum ? _chosen : _other;
    }

    public void AddListener(Action<int> callback) => _button.Clicked += () => callback(_pageNum);

    public void EnableButton(bool value)
    {
        _button.Enabled = value;
        _image.Tint = value ? Color.White : new Color(0.6f, 0.6f, 0.6f);
    }

    protected override void OnEnabled() => IsSelected(_nowSelected);
}
