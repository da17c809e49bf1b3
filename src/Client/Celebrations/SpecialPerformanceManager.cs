using Qel.Shared.Constants.Common;

namespace Qel.Client.App;

/// <summary>Celebrates rewards and progress over home's screens.</summary>
public sealed partial class SpecialPerformanceManager : SingletonBehaviour<SpecialPerformanceManager>
{
    /// <summary>Over the windows of screens and below those of the system.</summary>
    private const int Order = 1600;

    private readonly Template<ComItemGet> _itemGetTemplate = new(() => new ComItemGet());

    public SpecialPerformanceManager() =>
        SceneObject.Add(new Canvas { SortingOrder = Order, With = [new OvCanvasScaler()], Children = [Root] });

    /// <summary>Performances are made under this.</summary>
    public Panel Root { get; } = new() { Stretch = 0 };

    /// <summary>Ends when the popup is gone.</summary>
    public IEnumerator ShowItemGet(ComItemGet.Info info, SceneObject? parent = null)
    {
        var popup = _itemGetTemplate.Create(parent.IsAlive() ? parent : Root.SceneObject);
        popup.ItemInit(info);
        while (popup.IsAlive())
            yield return null;
    }

    /// <summary>Shows what a pass brings on a day, and how long it still runs.</summary>
    public IEnumerator ShowPassItemGet(VipDataModel pass, List<ItemModel> itemList)
    {
        var name = MasterdataManager.Get<MstShopVipRecord>(pass.VipId)?.DispName;
        return ShowItemGet(new()
        {
            ItemList = itemList, Title = Message.Get(MstMessageEnum.VipLoginBonusTitle, name),
            MessageTitle = Message.Get(MstMessageEnum.VIPReceive, name),
            Message = AppTimeUtil.CreateDayMessage(pass.LimitDateTime - TimeUtil.ServerTime), Vip = true,
        });
    }

    /// <summary>Shows what a league that was reached has brought.</summary>
    public IEnumerator ShowLeagueUpItemGet(List<ItemModel> itemList, long leagueID) => ShowItemGet(new()
    {
        ItemList = [.. itemList.Where(item => item.Tag == EnumAddType.LeagueReach)], LeagueID = leagueID,
    });
}
