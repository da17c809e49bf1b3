namespace Qel.Client.App;

/// <summary>A part of the shop.</summary>
/// <param name="Btn">Its bookmark.</param>
/// <param name="RootObj">Its page.</param>
/// <param name="BgColor">The light that it throws on the shop.</param>
/// <param name="Init">Fills the page. It begins above unless it is to stay where it was.</param>
/// <param name="Customer">Looks at it, unless Pemble does.</param>
internal sealed record ShopCategory(ShopTabButton Btn, Element RootObj, Color BgColor, Action<bool> Init, MstCardEnum? Customer);
