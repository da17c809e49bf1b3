/*
 * Shows one element at a time as a title, a message and the buttons Cancel and Ok. Open either
 * shows the element or puts it in the queue, and Close takes the next one out of it. A press goes
 * through Answer, which lets the element's own button decide whether Close is called.
 */
namespace Qel.Client.App;

/// <summary>A plain window for one question after another: what comes while it is open waits for its turn.</summary>
public sealed class DialogSimple : Dialog
{
    private readonly Queue<Element> _dialogs = [];
    private readonly Label _message = new() { Font = Fonts.Lead, Alignment = Anchor.MiddleCenter, Grow = 1, Wraps = true };
    private readonly Board _body;

    public DialogSimple()
    {
        _body = new Board("?")
        {
            Width = 700, Height = 380,
            Page = new Column
            {
                Gap = 16, Align = Align.Stretch,
                Children =
                [
                    _message,
                    new Row
                    {
                        Gap = 16, Pack = Align.Center, Height = 68,
                        Children =
                        [
                            MakeButton(MstMessageEnum.Cancel, ButtonLook.Milk, ButtonType.Cancel),
                            MakeButton(MstMessageEnum.Ok, ButtonLook.Gold, ButtonType.Ok),
                        ],
                    },
                ],
            },
        };
        With = [new OvCanvasScaler()];
        Children = [new HitArea { Stretch = 0 }, _body];
        IsShown = false;
    }

    public override void Open(Element element)
    {
        if (!IsDone)
        {
            _dialogs.Enqueue(element);
            return;
        }

        base.Open(element);
        (_body.Title, _message.Text) = (element.Title, element.Message);
        IsShown = true;
    }

    /// <summary>Goes on to the next question, if one waits.</summary>
    public override void Close()
    {
        // Comes before the next Open, which would only put the question back in the queue while
        // IsDone is false.
        base.CloseAll();
        if (_dialogs.TryDequeue(out var next))
            Open(next);
        else
            IsShown = false;
    }

    public override void CloseAll()
    {
        // Emptied first, as Close would otherwise show the next question that waits.
        _dialogs.Clear();
        Close();
    }

    private OvButton MakeButton(MstMessageEnum text, ButtonLook look, ButtonType type) =>
        new(Message.Get(text), look, () => Answer(type)) { Width = 250 };

    /// <summary>The question's own buttons of that kind say whether it is over.</summary>
    private void Answer(ButtonType type)
    {
        // Only a callback that returns false keeps the window open. Without a current element, or
        // without a button of this kind in it, the answer counts as true and the window closes.
        if (Current?.Buttons.FirstOrDefault(button => button.Type == type)?.CallBack(this) ?? true)
            Close();
    }
}
