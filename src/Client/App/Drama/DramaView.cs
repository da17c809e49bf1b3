using static Qel.Client.App.DramaCommand;

namespace Qel.Client.App;

/// <summary>Shows a story: a figure that comes in and goes out, and balloons with what it says.</summary>
public sealed partial class DramaView : Canvas
{
    private const string FaceFolder = "2D/Character/FaceBalloon/";
    private const string WholeFolder = "2D/Character/Whole/";

    /// <summary>By <see cref="FaceType"/>.</summary>
    private static readonly string[] _faceTextures =
    [
        "Cha_FaceBalloon01_z90001_Pemble", "Cha_FaceBalloon01_z90004_Pemble", "Cha_FaceBalloon01_z90003_Pemble",
        "Cha_FaceBalloon01_z90002_Pemble", "Cha_FaceBalloon01_z90111_Guest",
    ];

    private static readonly string[] _wholeTextures =
    [
        "Cha_Whole03_z90001_Pemble", "Cha_Whole03_z90004_Pemble", "Cha_Whole03_z90003_Pemble",
        "Cha_Whole03_z90002_Pemble", "Cha_Whole01_z90111_Guest",
    ];

    private Speech _speech;
    private bool _isTalking;
    private bool _touchBlock = true;

    /// <summary>The player wants to read on.</summary>
    public bool NextMessage { get; set; }

    /// <summary>Letters a second.</summary>
    public float MessageSpeed => 30;

    /// <summary>Signs of the sentence, without its tags.</summary>
    public int TextLength => _speech.Text.SignCount;

    /// <summary>The story waits. Without a balloon there is nothing to be touched then, and touches reach what lies below.</summary>
    public bool IsHeld { get; set; }

    public void OnNextMessage() => NextMessage = true;

    /// <summary>Touches don't reach the screens below.</summary>
    public void SetTouchBlock(bool enable) => _touchBlock = enable;

    public IEnumerator InBaloon(DramaCommand? prev, DramaCommand current, DramaCommand? next)
    {
        var small = current.IsSmallTalk;
        SetBaloon(current.Balloon, current.Position, small);
        SetFace(current.Face, small);
        if (small && !GoesOn(prev, current))
            _charaSmall.Play(Variant(current) + "_in01", 0);
        _speech.Animator.Play(MotionOf(current) + "_in01", 0);
        _isTalking = true;
        yield return Wait.Seconds(0.2f);
    }

    public IEnumerator OutBaloon(DramaCommand? prev, DramaCommand current, DramaCommand? next)
    {
        if (current.IsSmallTalk && !GoesOn(next, current))
            _charaSmall.Play(Variant(current) + "_out01", 0);
        _speech.Animator.Play(MotionOf(current) + "_out01", 0);
        while (_speech.Animator.State != "wait01")
            yield return null;
        _isTalking = false;
    }

    public IEnumerator InChara(FaceType face)
    {
        SetFace(face, small: false);
        _background.IsShown = true;
        _charaWhole.Play("in01", 0);
        while (_charaWhole.State != "loop01")
            yield return null;
    }

    public IEnumerator OutChara()
    {
        _charaWhole.Play("out01", 0);
        while (_charaWhole.State != "wait01")
            yield return null;
        _background.IsShown = false;
    }

    /// <summary>Lays out the whole sentence, so that lines stay as they are while it comes.</summary>
    public void SetText(string text)
    {
        _speech.Text.Text = text;
        Reveal(0);
    }

    public void Reveal(int signs) => _speech.Text.VisibleSigns = signs;

    public void InNextMessage() => _speech.Next.IsShown = true;

    public void OutNextMessage() => _speech.Next.IsShown = false;

    protected override void OnStart()
    {
        Camera = DialogManager.Exists ? DialogManager.Instance.Camera : null;
        BackKey.Enter(this);
        // Loads all pictures ahead, so that they are there when a line needs them.
        foreach (var path in _faceTextures.Select(name => FaceFolder + name).Concat(_wholeTextures.Select(name => WholeFolder + name)))
            SpriteManager.GetSprite(path, static _ => { });
    }

    protected override void OnDestroyed() => BackKey.Leave(this);

    protected override void OnUpdate()
    {
        _cover.IsShown = _touchBlock && (_isTalking || !IsHeld);
        if (_isTalking && BackKey.IsOnTop(this) && Input.WentDown(Key.Enter))
            OnNextMessage();
    }

    /// <summary>The small figure stays where it is between such sentences.</summary>
    private static bool GoesOn(DramaCommand? other, DramaCommand current) =>
        other is { IsSmallTalk: true } && other.Position == current.Position;

    private static string Variant(DramaCommand current) => current.Command == CommandType.SmallTalk ? "Normal" : "NoShadow";

    /// <summary>Small ones always come calmly.</summary>
    private static string MotionOf(DramaCommand current) => (current.IsSmallTalk ? BalloonType.Normal : current.Balloon).ToString();

    private void SetBaloon(BalloonType kind, PositionType position, bool small)
    {
        foreach (var speech in _speeches.Values)
            speech.Root.IsShown = false;
        _speech = _speeches[(kind, small)];
        _speech.Text.Text = "";
        _speech.Root.IsShown = true;
        OutNextMessage();
        if (small)
            (_smallRoot.Y, _speech.Root.Y) = (HeightOf(position), HeightOf(position));
    }

    private static float HeightOf(PositionType position) =>
        position switch { PositionType.Top => 200, PositionType.Bottom => -200, _ => 0 };

    private void SetFace(FaceType face, bool small)
    {
        var image = small ? _faceImage : _wholeImage;
        SpriteManager.GetSprite(small ? FaceFolder + _faceTextures[(int)face] : WholeFolder + _wholeTextures[(int)face], image.Reveal);
    }
}
