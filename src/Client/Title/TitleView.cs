using System.Globalization;

namespace Qel.Client.App;

/// <summary>What the player sees of the title, on the table where the picture book lies.</summary>
public sealed partial class TitleView : Element
{
    /// <summary>The friends greet before the page turns.</summary>
    private const float GreetingSeconds = 0.5f;

    /// <summary>By then the page has turned, if nothing keeps the player waiting.</summary>
    private const float UsualSeconds = 1.5f;

    // The card that tells for whom the game is: how long it stands in any case, then until a tap, and how long it goes.
    private const float CesaSeconds = 1;
    private const float CesaSkippableSeconds = 1.5f;
    private const float CesaEndSeconds = 0.5f;

    /// <summary>What battles are painted with, so that the first one doesn't stutter.</summary>
    private readonly PreloadShaderList _preloadShaderList = new(
        "Shader/Toon", "Shader/Toon/Transparent", "Shader/Toon/Mono",
        "Shader/Toon/Instancing?HAS_PosTex", "Shader/Toon/Transparent/Instancing?HAS_PosTex",
        "Shader/Audience?HAS_PosTex", "Shader/Audience/Mono?HAS_PosTex",
        "Shader/Ground?HAS_MainTex", "Shader/Flat?HAS_MainTex", "Shader/Flat/Ground?HAS_MainTex", "Shader/Canvas?CLIP_ALPHA");

    private readonly BookTable _table = BookTable.OfStart;
    private RoutineHandle? _showing;
    private double _tapTime;
    private bool _isTurned;

    /// <summary>The title can begin.</summary>
    public bool IsReady { get; private set; }

    /// <summary>It waits for the tap that begins the game.</summary>
    public bool IsInviting => IsReady && _tapTime == 0;

    /// <summary>The tap is long ago, and the title still stands.</summary>
    public bool IsTakingLong => _tapTime > 0 && Time.Now > _tapTime + UsualSeconds;

    public long Id
    {
        set => _id.Text = _idEnd.Text = string.Create(CultureInfo.InvariantCulture, $"ID:{value:#,##0}");
    }

    /// <summary>The cover's picture becomes the title. Whoever comes back to it gets its buttons again.</summary>
    public void SetTitle()
    {
        if (!IsReady || _isTurned)
            _showing = _table.StartRoutine(Appear());
        _isTurned = false;
        IsReady = true;
        _title2D.IsShown = true;
        _tapTime = 0;
        ResetStartTap();
    }

    /// <summary>The title of a service that has ended.</summary>
    /// <param name="isNewGame">Nobody has played on this device.</param>
    public void ShowTitleEnd(bool isNewGame)
    {
        var mayAsk = !GdprManager.Instance.IsGdprTarget();
        (_title2D.IsShown, _titleEnd2D.IsShown) = (false, true);
        _refundButton.IsShown = mayAsk && !isNewGame;
        _inheritingEndButton.IsShown = mayAsk && isNewGame;
    }

    /// <summary>Answers the tap that begins the game.</summary>
    public void StartTap()
    {
        _tapTime = Time.Now;
        // The game can begin before the invitation to tap has come.
        if (_buttons.IsShown)
            _startAnimation.Play("out", 0);
        _buttons.IsShown = false;
        _table.Greet();
    }

    /// <summary>Invites to tap, as soon as the title stands.</summary>
    public void ResetStartTap()
    {
        if (_showing is { IsOver: true })
            Invite();
    }

    /// <summary>Tells for whom the game is. A tap goes on.</summary>
    public IEnumerator CesaGuide()
    {
        yield return Play(_table.TurnPage());
        var card = _table.Page.Add(new RatingCard());
        card.Animator.SetTrigger("Begin");
        yield return Wait.Seconds(CesaSeconds);
        var reading = new SkippableWaitForSeconds(CesaSkippableSeconds);
        yield return reading;
        if (!reading.Skipped)
        {
            card.Animator.SetTrigger("End");
            yield return new SkippableWaitForSeconds(CesaEndSeconds);
        }

        card.SceneObject.Destroy();
    }

    /// <summary>The title turns over like a page of the book. For the prologue it stays, as that has the page below.</summary>
    public IEnumerator StartAnimation()
    {
        _preloadShaderList.Preload();
        yield return Wait.Until(() => _showing is not { IsOver: false } && Time.Now >= _tapTime + GreetingSeconds);
        if (TitleSequence.LeadsToStory)
            yield break;

        Audio.Se.Play(Audio.SeConstants.se_page_turn_02);
        _isTurned = true;
        yield return Play(_table.OpenBook());
    }

    /// <summary>The table goes with the title, as another scene has come. The prologue clears it away itself.</summary>
    public void Leave()
    {
        if (_table.IsAlive() && !TitleSequence.LeadsToStory)
            _table.Leave();
    }

    private IEnumerator Appear()
    {
        yield return _table.ShowTitle();
        if (_tapTime == 0)
            Invite();
    }

    private void Invite()
    {
        _buttons.IsShown = true;
        _startAnimation.Play("in", 0);
        // Enter is as good as a tap.
        Selection.Select(_start.SceneObject);
    }

    /// <summary>The table moves by itself, so that nothing stops half-way when the title goes on.</summary>
    private IEnumerator Play(IEnumerator movement)
    {
        yield return _table.StartRoutine(movement);
    }
}
