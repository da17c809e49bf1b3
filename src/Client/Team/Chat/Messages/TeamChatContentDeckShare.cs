/*
 * Shows a shared deck in a balloon: comment, average cost, nine cards and, on messages of others,
 * a button to copy it. Show first clears what an earlier deck left, then fills it in if the deck
 * can be read. There CheckCopy also decides what a later press does: ask for the copy, or tell why
 * it can't be done.
 */
using System.Globalization;
using Qel.Shared.Chat;

namespace Qel.Client.App;

/// <summary>A deck to look at, and to copy for whoever has its cards.</summary>
public sealed class TeamChatContentDeckShare : TeamChatBalloon<DeckShareData>
{
    private const int DeckSize = 9;

    private readonly PlainLabel _message = new() { Font = Fonts.Body };
    private readonly Label _cost = new() { Font = Fonts.Strong };
    private readonly Image[] _deckImages = [.. Enumerable.Range(0, DeckSize)
        .Select(_ => new Image { Width = 56, Height = 65, Enabled = false })];
    /// <summary>
    /// One for each card image, at the same index. They are cancelled when the item takes another
    /// message, so that no late picture lands in the wrong deck.
    /// </summary>
    private readonly UIUtil.ImageLoadInfo[] _loadInfos = [.. Enumerable.Range(0, DeckSize).Select(_ => new UIUtil.ImageLoadInfo())];
    private readonly OvButton _copyButton;
    private bool _enableDeckCopy;
    private string _unableDeckCopyMessage = "";

    public TeamChatContentDeckShare(bool isOwn) : base(isOwn, Color.Rgb(0xDDF0FF), height: 154)
    {
        _copyButton = new OvButton(Words.Of("コピー"), ButtonLook.Sky, CallbackClickCopy) { Width = 116, Height = 52 };
        Contents =
        [
            new Row
            {
                Height = 32, Gap = 16, Align = Align.Center,
                Children = [_message, new Image(Art.IconDrop) { Width = 26, Height = 26 }, _cost],
            },
            new Row { Height = 68, Gap = 4, Align = Align.Center, Children = [.. _deckImages, new Panel { Width = 4 }, _copyButton] },
        ];
    }

    public override void CancelLoadImage()
    {
        base.CancelLoadImage();
        foreach (var load in _loadInfos)
            load.Cancel();
    }

    public void CallbackClickCopy()
    {
        if (_enableDeckCopy)
            OpenMenu(TeamChatManager.PopUpMenuType.DeckCopy);
        else
            ModelessManager.ShowMessage(_unableDeckCopyMessage.Length > 0 ? _unableDeckCopyMessage : Message.Get(MstMessageEnum.ErrorQuit));
    }

    protected override void Show(MsgData message, DeckShareData contents)
    {
        _message.Text = contents.Comment;
        _cost.Text = "";
        _copyButton.IsShown = false;
        foreach (var image in _deckImages)
            image.Enabled = false;
        // Without exactly nine cards, a deck that can be converted and a HomeDataManager, only the
        // comment stays in view.
        if (contents.CardIds?.Length != DeckSize
            || TeamChatDataManager.ConvertDeckData(contents) is not { } deck
            || !HomeDataManager.Exists)
        {
            return;
        }

        // At most one decimal: 3.5 stays "3.5", while 4.0 becomes "4".
        _cost.Text = deck.GetAverageCost().ToString("#.#", CultureInfo.InvariantCulture);
        for (var i = 0; i < DeckSize; i++)
            UIUtil.SetCardIconImage(_deckImages[i], contents.CardIds[i], _loadInfos[i]);
        if (IsOwn)
            return;

        // Checked when the message is put in, not on the press, so cards gained later count only
        // after the next Show.
        _enableDeckCopy = HomeDataManager.Instance.CheckCopy(deck, out _unableDeckCopyMessage);
        _copyButton.IsShown = true;
        // Only the look changes. The button stays enabled, because the press is what brings up the
        // reason.
        _copyButton.Look = _enableDeckCopy ? ButtonLook.Sky : ButtonLook.Milk;
    }
}
