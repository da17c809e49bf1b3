using System.Globalization;
using static Qel.Client.App.DramaCommand;

namespace Qel.Client.App;

/// <summary>Carries out the steps of a story, one after another.</summary>
public sealed class DramaParser
{
    /// <summary>The place in the story that was reached in this frame, or nothing.</summary>
    public string Tag { get; private set; } = "";

    /// <summary>Sentences go on by themselves from now on.</summary>
    public bool Auto { get; private set; }

    public float AutoTime { get; private set; } = 1;

    public IEnumerator Parse(DramaCommand? prev, DramaCommand current, DramaCommand? next, DramaView view)
    {
        Tag = "";
        switch (current.Command)
        {
            case CommandType.Talk or CommandType.SmallTalk or CommandType.SmallTalkNoShadow:
                yield return ParseTalk(prev, current, next, view);
                break;

            case CommandType.InChara:
                yield return view.InChara(current.Face);
                break;

            case CommandType.OutChara:
                yield return view.OutChara();
                break;

            // Callers look once a frame, so they see it exactly once.
            case CommandType.Tag:
                Tag = current.Message;
                yield return null;
                break;

            case CommandType.Auto:
                Auto = true;
                if (float.TryParse(current.Message, CultureInfo.InvariantCulture, out var seconds))
                    AutoTime = seconds;
                yield return null;
                break;
        }
    }

    private IEnumerator ParseTalk(DramaCommand? prev, DramaCommand current, DramaCommand? next, DramaView view)
    {
        yield return view.InBaloon(prev, current, next);
        view.SetText(Words.Of(current.Message.ReplaceLineEndings("\n").TrimEnd('\n')));
        for (var shown = 0f; shown < view.TextLength;)
        {
            // The first tap completes the sentence, the second one goes on.
            shown = view.NextMessage && !Auto ? view.TextLength : shown + Time.Delta * view.MessageSpeed;
            view.NextMessage = false;
            view.Reveal((int)shown);
            yield return null;
        }

        if (Auto)
        {
            yield return Wait.Seconds(AutoTime);
        }
        else
        {
            view.InNextMessage();
            while (!view.NextMessage)
                yield return null;

            Audio.Se.Play(Audio.SeConstants.se_tap);
            view.OutNextMessage();
        }

        view.NextMessage = false;
        yield return view.OutBaloon(prev, current, next);
    }
}
