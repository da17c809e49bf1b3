namespace Qel.Client.App;

/// <summary>
/// A card that comes out of a box: it lies face down until a timeline turns it over, and then counts its new copies in.
/// Craft cards look the same, but have no level.
/// </summary>
public sealed partial class CardPackCardUI : QelElement
{
    private const float CountSeconds = 0.5f;

    private MstCardRecord? _record;

    public int Rarity { get; private set; }

    public bool New { get; private set; }

    /// <summary>The player has chosen it.</summary>
    public bool Choice { get; private set; }

    /// <summary>Of the card, or of the craft card's item.</summary>
    public long Id { get; private set; }

    /// <summary>Copies that have come now.</summary>
    public long GetCount { get; private set; }

    /// <summary>Before they came.</summary>
    public int Level { get; private set; }

    /// <summary>All copies that there had been before.</summary>
    public long PrevTotalCount { get; private set; }

    /// <summary>All copies that there have been now.</summary>
    public long TotalCount { get; set; }

    /// <summary>Paid for copies that can't be kept.</summary>
    public long Gold { get; private set; }

    public bool IsTower => _record?.IsTower() == true;

    public void Set(MstCardRecord record, CardPackView.CardInfo info)
    {
        _record = record;
        Take(record.Id, record.Rarity, info);
        _item.IsShown = false;
        _card.Set(record, Level, GetCount, PrevTotalCount);
        _card.CountText.Appear(!IsTower);
        _card.ProgressBase.Appear(!IsTower);
    }

    /// <summary>A craft card.</summary>
    public void Set(MstItemRecord record, CardPackView.CardInfo info)
    {
        Take(record.Id, record.Rarity, info);
        _card.IsShown = false;
        _item.Set(Id, GetCount, x: true);
        SpriteManager.GetCardCraftPackIcon(Rarity, icon =>
        {
            if (_item.IsAlive())
                _item.IconSprite = icon;
        });
    }

    /// <summary>A card that can still be chosen lies open from the start.</summary>
    public void SetChoice(MstCardRecord record, CardPackView.CardInfo info)
    {
        Set(record, info);
        foreach (var (part, state) in new[] { (_topAnimator, Dealt), (_inAnimator, Opened), (_statusAnimator, Told) })
        {
            part.Play(state, 1);
            part.Update(0);
        }
    }

    /// <summary>The player's tracks turn this card over, in front of all others.</summary>
    public void SetCardDirector(TimelinePlayer player)
    {
        _inAnimator.Enabled = _statusAnimator.Enabled = false; // it lay closed until now
        player.BindObjects("Card", _inAnimator);
        player.BindObjects("Status", _statusAnimator);
        player.BindObject("New", _new);
        player.BindObject("NewAnime", _new);
        foreach (var track in (string[])["New", "NewAnime", "NewSound"])
            player.SetMute(track, !New);
        player.BindControlObject("Effect", "Eff_SpeedLine", _hrEffect.SceneObject);
        SceneObject.SetAsLastSibling();
    }

    /// <summary>The player's track of that place brings this card from the box.</summary>
    public void SetDealDirector(TimelinePlayer player, int count) => player.BindObject($"Card0{count + 1}", _topAnimator);

    /// <summary>From now on a tap on it, or on what stands below it, tells about the card.</summary>
    public void EnableUnitInfo() =>
        _card.Add(new OvButton(() => HomeDialogManager.Instance.ShowUnitInfoDialog(Id, enableLevelUp: false))
        {
            Stretch = 0, Se = OvButton.SeType.Tap, With = [new HitArea()],
        });

    public void HideEffect() => _hrEffect.IsShown = false;

    /// <summary>
    /// Shows how far the card was before.
    /// False if its next level could be reached already, or if it doesn't count copies.
    /// </summary>
    public bool NeedUpdateGauge()
    {
        if (_record is null || IsTower)
            return false;

        var before = ProgressAt(PrevTotalCount);
        SetExp(before.Have, before.Need);
        if (before.Have < before.Need)
            return true;

        _gauge.Play(before.IsLevelMax ? "max_wait" : "lvup_wait");
        return false;
    }

    /// <summary>Tells what is special about the card, and counts its copies in.</summary>
    /// <param name="skip">All at once, without a sound.</param>
    public IEnumerator UpdateGauge(bool skip)
    {
        _new.IsShown |= New;
        _choice.IsShown |= Choice;
        if (_record is null || IsTower)
            yield break;

        var (before, after) = (ProgressAt(PrevTotalCount), ProgressAt(TotalCount));
        _card.MaxExp.Write("/{0}", after.Need);
        _card.ExpGauge!.Animate(after.Part, skip ? 0 : CountSeconds); // its layout has one
        if (GetCount >= 1)
            yield return CountIn(before.Have, skip);
        if (after.Have < after.Need)
            yield break;

        Audio.Se.Play(Audio.SeConstants.se_count_exp_max);
        _card.SetGaugeColor(_record, after.IsLevelMax, canLvUp: true);
        _card.AutoSale(Gold);
        var isInstant = skip || before.Have >= before.Need;
        _gauge.Play((isInstant, after.IsLevelMax) switch
        {
            (true, true) => "max_wait",
            (true, false) => "lvup_wait",
            (false, true) => "normal_to_max",
            _ => "normal_to_lvup",
        });
    }

    private CardProgress ProgressAt(long total) => CardProgress.Of(_record!, Level, 0, total); // only asked for cards

    private void Take(long id, int rarity, CardPackView.CardInfo info)
    {
        Id = id;
        Rarity = rarity;
        New = info.New;
        Choice = info.Choice;
        GetCount = info.GetCount;
        Level = info.Level;
        PrevTotalCount = info.PrevTotalCount;
        Gold = info.Gold;
        _glow.Color = ColorManager.Instance.GetColor("Rarity", rarity) with { A = 0.7f };
    }

    private void SetExp(long count, long max)
    {
        _card.MaxExp.Write("/{0}", max);
        _card.NextExp.Write("{0}", count);
    }

    private IEnumerator CountIn(long from, bool skip)
    {
        var sound = skip ? null : Audio.Se.Play(Audio.SeConstants.se_count_exp);
        _record!.GetLimit(Level, out var limit); // only asked for cards
        _numTextAnimator.Enabled = true;
        _numTextAnimator.Play("appeal02", 0);
        var (shown, elapsed) = (0L, 0f);
        while (true)
        {
            elapsed += skip ? 1 : Time.Delta;
            shown = elapsed > CountSeconds ? GetCount : (long)MathUtil.Hermite(shown, GetCount, elapsed / CountSeconds);
            _card.NextExp.Write("{0}", Math.Min(from + shown, limit));
            if (shown >= GetCount)
                break;

            yield return null;
        }

        sound?.Pause();
        _numTextAnimator.Enabled = false;
    }
}
