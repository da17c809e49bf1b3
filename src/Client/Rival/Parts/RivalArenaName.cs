/*
 * Each time it is enabled, it writes the title for RivalManager.ArenaOrLowest with the suffix into
 * the given text, or into one found on its own object if that is gone.
 */
namespace Qel.Client.App;

/// <summary>Writes the name of the player's arena.</summary>
public sealed class RivalArenaName(string suffix = "アリーナ", TextElement? text = null) : QelBehaviour
{
    private readonly string _suffix = suffix;
    private TextElement? _text = text;

    protected override void OnEnabled()
    {
        _text = _text.IfAlive() ?? SceneObject.Get<TextElement>();
        if (_text.IsAlive())
            _text.Text = RivalUtil.GetArenaTitle(RivalManager.ArenaOrLowest, _suffix);
    }
}
