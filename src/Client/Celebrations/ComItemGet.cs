using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>
/// Shows what the player has got, until a tap. It goes by itself, and takes its object along. Home's back key waits for it.
/// </summary>
public sealed partial class ComItemGet : QelElement
{
    /// <summary>Further rewards are given, but not shown.</summary>
    private const int MostShown = 5;

    private SkipPlayableBehaviour? _behaviour;

    public void ItemInit(Info info)
    {
        if (!string.IsNullOrEmpty(info.Message))
        {
            _infoBox.IsShown = true;
            _message.Text = info.Message;
            _infoBoxTitle.Text = info.MessageTitle ?? "";
            _infoBoxTitle.IsShown = _infoBoxTitle.Text.Length > 0;
        }

        var league = DataManager.GetMstLeagueRecord(info.LeagueID);
        if (league is not null)
        {
            _emblem.IsShown = true;
            _emblem.Show(league);
        }

        ItemInit(info.ItemList, info.Title, info.EffectFlag, league is not null, info.Vip);
    }

    /// <param name="items">What came in place of things that the player can't keep is told on these.</param>
    /// <param name="title">Empty for the usual one.</param>
    /// <param name="effectFlag">The rewards fly to their counters.</param>
    /// <param name="emblem">A league is shown too.</param>
    /// <param name="vip">It's a pass.</param>
    public void ItemInit(List<ItemModel> items, string? title, bool effectFlag, bool emblem = false, bool vip = false)
    {
        BackKey.Bans.RemoveReferenceAll(this);
        BackKey.Bans.AddReference(this);
        _director.SetMute("Item01_Audio_Emblem", !emblem);
        _director.SetMute("VipSe", !vip);
        _director.SetMute("ReflectExp", vip);
        _itemRoot.Transform.LocalScale = new(emblem ? 1 : 1.4f);
        _contents.Add(new Celebration(Inks.Sky, string.IsNullOrEmpty(title) ? Words.Of("ゲット！") : title, _rewards) { Place = new(0, 20) });
        _contents.Add(_infoBox);

        var shown = items.Index().Where(item => item.Item.AutoSaleTargetItemId() <= 0).Take(MostShown);
        foreach (var (place, item) in shown)
            AddIcon(place, item, items, effectFlag);
        _director.Play();
    }

    /// <summary>A tap: first everything is there at once, then the popup goes.</summary>
    public void Next()
    {
        if (_behaviour is { } behaviour)
            (behaviour.Skip, behaviour.WaitSkip) = (true, false);
    }

    public void CheckSkip(SkipPlayableBehaviour behaviour) => _behaviour = behaviour;

    protected override void OnStart() => BackKey.Enter(_canvas);

    protected override void OnUpdate()
    {
        if (BackKey.Push(_canvas) || (Input.WentDown(Key.Enter) && BackKey.IsOnTop(_canvas)))
            Next();
    }

    protected override void OnDisabled() => SceneObject.Destroy();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BackKey.Leave(_canvas);
        BackKey.Bans.RemoveReferenceAll(this);
    }

    private void AddIcon(int place, ItemModel item, List<ItemModel> all, bool effectFlag)
    {
        var icon = new ComItemIcon(Fonts.Label);
        _itemRoot.Add(icon);
        icon.Init(item.ItemType, item.ItemId, (int)item.ItemCount);
        if (item.IsBonus())
            icon.MarkBonus();
        if (item.ItemType == MstItemTypeEnum.CARD)
            icon.AutoSale(all.Where(other => other.AutoSaleTargetItemId() == item.ItemId).Sum(other => other.ItemCount));
        _director.BindObject(TrackOf(place), icon.GetOwnAnimator());
        if (effectFlag && HeaderManager.Exists)
            HeaderManager.Instance.ThrowEffect(item.ItemId, (long)item.ItemType, icon.GetOwnTransform(), 0.2f, playSe: false);
    }

    /// <summary>What a popup is to show.</summary>
    public sealed class Info
    {
        public List<ItemModel> ItemList { get; set; } = [];

        public string? Title { get; set; }

        public string? MessageTitle { get; set; }

        public string? Message { get; set; }

        /// <summary>The rewards fly to their counters.</summary>
        public bool EffectFlag { get; set; }

        /// <summary>Whose emblem is shown; 0 for none.</summary>
        public long LeagueID { get; set; }

        /// <summary>A pass was bought.</summary>
        public bool Vip { get; set; }
    }
}
