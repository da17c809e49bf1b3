/*
 * Holds the look of the hit counter: a number and a word on one panel, moved by a single clip
 * player. The counting half calls CreateCounter once at the start, Appear when a counter slides
 * in, Show for each counted hit and Play for the ending. Colour and clips are chosen from
 * _nowCount, so that has to be updated before Show is called.
 */
namespace Qel.Client.App;

public sealed partial class DrawHitCountManager
{
    private const string Clip = "Battle_HitCnt_";

    private readonly Label _number = new("")
    {
        Font = new(Typefaces.Heading, 92) { Outline = 12, OutlineColor = Color.Rgb(0x3A2154) },
        Alignment = Anchor.MiddleRight, X = -58, Width = 160, Height = 110,
    };

    private readonly Label _word = new("HIT!")
    {
        Font = new(Typefaces.Heading, 44) { Outline = 8, OutlineColor = Color.Rgb(0x3A2154) },
        Alignment = Anchor.MiddleLeft, X = 74, Y = -14, Width = 120, Height = 60,
    };

    /// <summary>
    /// Stays null when the counter is disabled; Appear and Play then do nothing.
    /// </summary>
    private ClipPlayer? _anim;

    /// <summary>The more hits, the hotter it looks.</summary>
    private string Rank => _nowCount switch { < 10 => "01", < 20 => "10", _ => "20" };

    private void CreateCounter()
    {
        _anim = new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.SlideIn(x: 300, seconds: 0.2f) with { Name = Clip + "In01" },
                Motions.Pop(0.18f).On(_number) with { Name = Clip + "Change01" },
                Motions.Pop(0.4f) with { Name = Clip + "Change10" },
                Motions.Together(Motions.Pop(0.4f), Motions.Shake(14, 0.4f).On(_number)) with { Name = Clip + "Change20" },
                Motions.Hop(16, 0.35f) with { Name = Clip + "Finish01" },
                Motions.Hop(24, 0.4f) with { Name = Clip + "Finish10" },
                Motions.Hop(32, 0.5f) with { Name = Clip + "Finish20" },
                Motions.SlideOut(x: 300) with { Name = Clip + "Out01" },
            ],
        };
        var counter = new Panel
        {
            Anchor = Anchor.MiddleRight, X = -30, Y = 60, Width = 260, Height = 120,
            With = [_anim], Children = [_number, _word],
        };
        counter.SceneObject.SetParent(BattleUiManager.Instance.GetCanvasLayer(BattleUiManager.CanvasLayer.PlayerLayer2));
        counter.IsShown = false;
    }

    private void Appear()
    {
        // CreateCounter leaves the panel hidden, so it has to be activated before its clip can be
        // seen.
        _anim.IfAlive()?.SceneObject.SetActive(true);
        Play("In01");
    }

    private void Show(string count)
    {
        _number.Text = count;
        _number.Color = _word.Color = Color.Rgb(_nowCount switch { < 10 => 0xFFFFFFu, < 20 => 0xFFD64A, _ => 0xFF7A4A });
        // The big change plays only on reaching a new rank: 9 and 11 play Change01, 10 plays
        // Change10 and 20 plays Change20.
        Play(_nowCount is 10 or 20 ? "Change" + Rank : "Change01");
    }

    private void Play(string clip)
    {
        // Stopping first lets a quick next hit start its clip afresh.
        _anim.IfAlive()?.Stop();
        _anim.IfAlive()?.Play(Clip + clip);
    }
}
