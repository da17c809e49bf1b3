/*
 * Shows a picture of a thing above a count selector as dialog contents, and hands out the
 * selector's current number through Count, so the caller reads it when the dialog is answered.
 */
using Qel.Client;
using Qel.Client.App;
using Qel.Engine;

namespace Qel.Game;

/// <summary>Asks how many of something to buy.</summary>
internal sealed class NumberPicker : DialogContents
{
    private readonly CommonCountSelector _selector = new();

    public NumberPicker(Sprite thing, int most)
    {
        Layout = new Column
        {
            Padding = WindowLook.PageWithButtons, Gap = 16, Align = Align.Center, Pack = Align.Center,
            Children = [new Image(thing) { Width = 110, Height = 110 }, _selector],
        };
        _selector.Init(1, 1, most);
    }

    public long Count => _selector.Current;
}
