/*
 * Draws one gift as a row with icon, name, text, count and a button to send it. Set fills the row
 * for the gift it stands for at the moment and keeps the id and the callback until the button is
 * pressed. The selection list gives a callback; the confirmation gives none and so gets a row
 * without a button.
 */
using System.Globalization;
using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>A gift that the player can send: what is in it, and how many he has.</summary>
public sealed class TeamChatGiftItem : QelElement
{
    private readonly Label _name = new() { Font = Fonts.Strong };
    private readonly Label _text = new() { Font = Fonts.Caption, Wraps = true };
    private readonly Label _numText = new() { Font = Fonts.Head };
    private readonly Image _icon = new() { Width = 84, Height = 84, PreserveAspect = true, Enabled = false };
    private readonly OvButton _button;
    private long _giftId = -1;

    public TeamChatGiftItem()
    {
        _button = new OvButton(Words.Of("送る"), ButtonLook.Gold, CallbackClick) { Width = 150, Height = 60 };
        Height = 108;
        Layout = new Row
        {
            Back = Art.Slip, Padding = new Border(18, 8, 22, 10), Gap = 16, Align = Align.Center,
            Children =
            [
                _icon, new Column { Grow = 1, Gap = 2, Pack = Align.Center, Children = [_name, _text] },
                new Row { Gap = 2, Align = Align.Center, Children = [new Label("×") { Font = Fonts.Strong }, _numText] }, _button,
            ],
        };
    }

    /// <summary>Gets the gift's id.</summary>
    public Action<long>? CallbackSelected { get; set; }

    /// <param name="data">Null for none.</param>
    /// <param name="callback">Without one there is nothing to press.</param>
    public void Set(GiftDataModel? data, Action<long>? callback)
    {
        // Null without a gift, and also when the master data has no record for it. Both empty the
        // row, drop the callback and set the id to -1.
        var record = data is null ? null : MasterdataManager.Get<MstGiftRecord>(data.GiftId);
        (CallbackSelected, _giftId) = record is null ? (null, -1) : (callback, record.Id);
        (_name.Text, _text.Text) = (record?.Name, record?.Description);
        _numText.Text = record is null ? "" : data!.CrntCnt.ToString(CultureInfo.InvariantCulture); // it has a row
        // The callback decides whether the button is there, the count whether it can be pressed: a
        // gift with a count of 0 keeps a disabled button in the list.
        _button.IsShown = callback is not null;
        _button.SetEnable(record is not null && data!.CrntCnt > 0);
        UIUtil.SetGiftIconImage(_icon, _giftId);
    }

    public void CallbackClick() => CallbackSelected?.Invoke(_giftId);
}
