namespace Qel.Client.App;

public sealed partial class HeaderManager
{
    /// <summary>Stands for the player's experience among the items.</summary>
    public const int ID_EXP = -1;

    /// <summary>Above windows, from which most rewards come.</summary>
    private const int ThrowOrder = 2400;

    /// <summary>Lets a reward fly from where the player has got it to where it is counted, and then counts anew.</summary>
    public void ThrowEffect(long itemId, long itemType, Transform startTf, float delaySec, bool playSe = true) =>
        StartRoutine(Throwing(itemId, (MstItemTypeEnum)itemType, startTf, delaySec, playSe));

    public void ThrowUserExpEffect(Transform startTf, float delaySec) => ThrowEffect(ID_EXP, 0, startTf, delaySec);

    /// <summary>Ends with the effect.</summary>
    public IEnumerator ThrowUserExpEffectAsync(Transform startTf, float delaySec) => Throwing(ID_EXP, 0, startTf, delaySec, playSe: true);

    private IEnumerator Throwing(long itemId, MstItemTypeEnum itemType, Transform startTf, float delaySec, bool playSe)
    {
        if (playSe)
            Audio.Se.Play(Audio.SeConstants.se_reflect_exp);
        if (delaySec > 0)
            yield return Wait.Seconds(delaySec);
        if (FindFlight(itemId, itemType) is not { } flight || !startTf.SceneObject.IsAlive())
            yield break;

        var thrown = _canvas.Add(new Canvas
        {
            HasOwnOrder = true, SortingOrder = ThrowOrder, Stretch = 0,
            Children = [new ThrownReward(flight.Icon, flight.Count, startTf.Position, flight.Target)],
        });
        yield return Wait.Seconds(1);
        ReloadData(true);
        if (flight.IsAnnounced)
            DataManager.Instance.AnnounceUser();
        yield return Wait.Seconds(2);
        thrown.SceneObject.Destroy();
    }

    /// <summary>Others hear only of what they show too. Null for what isn't counted here.</summary>
    private Flight? FindFlight(long itemId, MstItemTypeEnum itemType) => itemType switch
    {
        MstItemTypeEnum.CARD or MstItemTypeEnum.TOWER or MstItemTypeEnum.MASTERY_SOUL => new(Art.IconDeck, 1, Decks, IsAnnounced: true),
        MstItemTypeEnum.PROFILEICON or MstItemTypeEnum.ACHIEVE or MstItemTypeEnum.STAMP => new(Art.IconSmile, 1, _face, IsAnnounced: false),
        _ => itemId switch
        {
            (long)MstItemEnum.GOLD or (long)MstItemEnum.FREEGOLD => new(Art.IconCoin, 6, _goldLabel, IsAnnounced: true),
            (long)MstItemEnum.CRYSTAL or (long)MstItemEnum.FREECRYSTAL => new(Art.IconCrystal, 4, _stoneLabel, IsAnnounced: false),
            (long)MstItemEnum.TOWERSTONE or (long)MstItemEnum.HIGHTOWERSTONE => new(Art.IconStone, 1, Decks, IsAnnounced: false),
            ID_EXP => new(Art.IconExperience, 3, _userRankGauge, IsAnnounced: false),
            _ => null,
        },
    };

    /// <summary>Cards go to the page where they are kept.</summary>
    private Element Decks => FooterManager.Exists ? FooterManager.Instance.IconOf(FooterManager.MenuType.Deck) : _face;

    private sealed record Flight(Sprite Icon, int Count, Element Target, bool IsAnnounced);
}
