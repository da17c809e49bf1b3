namespace Qel.Client.App;

/// <summary>What hangs on the footer to tell the player of news.</summary>
public static class HomeMarkers
{
    extension(HomeSequence)
    {
        /// <summary>Calls the player to the shop until he has bought something there that day.</summary>
        public static void SetShopBatch()
        {
            var isNew = ShopDataSingleton.ProductList?.DailyShopItemList?.TrueForAll(item => item.BoughtCnt <= 0) == true;
            if (FooterManager.Exists)
                FooterManager.Instance.SetBatch(FooterManager.MenuType.Shop, CommonBatch.Type.Special, isNew ? 1 : 0, isSave: true);
        }
    }
}
