namespace Qel.Client.App;

/// <summary>The windows that open over the decks.</summary>
public sealed partial class DeckEditManager
{
    /// <summary>Its first button only puts the switches back: the window stays.</summary>
    public void FilterDialog() => DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.Message_00061, () => new FilterDialog(Filter))
        .Cancel(Message.Get(MstMessageEnum.Message_00062), _ => false)
        .Ok(Message.Get(MstMessageEnum.Decide), seName: "se_fix_01"));
}
