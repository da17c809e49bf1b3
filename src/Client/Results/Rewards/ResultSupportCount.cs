/*
 * Puts the number it is given into the MasteryCount message, as its only label.
 */
namespace Qel.Client.App;

/// <summary>How often helping still pays today.</summary>
public sealed class ResultSupportCount : QelElement
{
    private readonly Label _count = new() { Font = Fonts.Strong };

    public ResultSupportCount() => Layout = _count;

    public void Set(int value) => _count.Text = Message.Get(MstMessageEnum.MasteryCount, value);
}
