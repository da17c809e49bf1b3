using static Qel.Shared.Protocol.ProtocolCmdAppCardPackOpenRequest;

namespace Qel.Client.App;

/// <summary>Keys open packs at once. Each pack has its own kind, and a gold one opens any.</summary>
public sealed partial class CardPackDialog
{
    /// <summary>The player knows what keys are for.</summary>
    public const string KnowsKeys = "App.CardPackDialog.Key";

    private static readonly CardPackKey _gold = new(MstItemEnum.OPENTICKET);

    /// <summary>So far the balloon with the keys reaches beyond its button.</summary>
    private static readonly Vector2 _overhang = new(10, 32);

    private CardPackKey _key = _gold;
    private bool _haveKey;

    /// <summary>Of the kind for this pack the player has none, but he has a gold one.</summary>
    private bool CanOpenVip => !_haveKey && _gold.Count > 0;

    private void InitKeys(long packId)
    {
        _key = MasterdataManager.Get<MstCardpackRecord>(packId)?.GetOpenticketId() is { } item ? new((MstItemEnum)item.Id) : _gold;
        _haveKey = _key.Count > 0;
        if (!_haveKey)
            return;

        foreach (var button in (Element[])[_buttonBeginOpen, _buttonOpenNow])
            button.Add(MakeKeyBalloon(_key));
    }

    /// <summary>Told once, beside the buttons that take a key. Who leaves before the end hears it again.</summary>
    private void PlayKeyTutorial()
    {
        DramaController? story = null;
        var telling = StartRoutine(Tell());
        Parent!.OnDialogEnd += () => // the contents of an open window
        {
            if (story is { IsPlaying: true })
                story.Stop();
            TutorialManager.DisableTouchBlock(immediate: true);
            StopRoutine(telling);
        };

        IEnumerator Tell()
        {
            var place = new Panel { Stretch = new Border(0, 0, -_overhang.X, -_overhang.Y), IsOutsideLayout = true };
            (_buttonBeginOpen.IsShown ? _buttonBeginOpen : _buttonOpenNow).Add(place);
            TutorialManager.EnableTouchBlock(place.Rect, arrow: false);
            yield return Wait.Seconds(0.5f);
            story = DramaManager.Instance.Play("CardPackKey");
            yield return story.WaitForFinished();
            TutorialManager.DisableTouchBlock();
            Config.Prefs.SetBool(KnowsKeys, true);
            Config.Prefs.Save();
        }
    }

    private static Row MakeKeyBalloon(CardPackKey key) => new()
    {
        Anchor = Anchor.UpperRight, X = _overhang.X, Y = _overhang.Y, Height = 46, IsOutsideLayout = true,
        Back = Art.Balloon, Padding = new Border(12, 4, 16, 6), Align = Align.Center, Children = [new HeldKeys(key, hasLimit: true)],
    };

    /// <summary>The player takes his key or begins to wait.</summary>
    private IEnumerator ChallengeBeginOpenKey() =>
        Ask(MakeQuestion().InitBeginOpen(Pack!.RestTime)); // only packs of the player have the button

    /// <summary>The player takes his key or pays.</summary>
    private IEnumerator ChallengeOpenKey() => Ask(MakeQuestion().InitOpenNow(Price));

    private void OpenVip() => StartRoutine(ChallengeOpenVip());

    private IEnumerator ChallengeOpenVip()
    {
        var isWanted = false;
        var question = new Dialog.Element(
            MstMessageEnum.Confirmation,
            () => new CardPackVipConfirmDialog(Message.Get(MstMessageEnum.OpenTicket), _gold));
        yield return OpenDialogNest(question.No().Yes(_ => isWanted = true));
        if (isWanted)
            Open(OpenType.TICKET);
    }

    private CardPackVipConfirmDialog MakeQuestion() =>
        new(Message.Get(MstMessageEnum.OpenTicket2, Message.WithinSentence(_key.Name)), _key);

    private IEnumerator Ask(CardPackVipConfirmDialog question)
    {
        yield return OpenDialogNest(new Dialog.Element(MstMessageEnum.Confirmation, () => question));
        if (question.WithKey)
            Open(OpenType.TICKET);
        else if (question.WithCrystal || (question.Normal && State == PackState.CanOpen))
            Open(OpenType.CRISTAL);
        else if (question.Normal)
            Begin();
    }
}
