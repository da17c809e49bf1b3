namespace Qel.Client.App;

/// <summary>Puts products in the order of their keys.</summary>
public abstract class ProductOrder<TProduct, TKey>(Func<TProduct, TKey> keyOf) : Comparer<TProduct>
    where TProduct : ShopProductInfo
    where TKey : struct, IComparable<TKey>
{
    public sealed override int Compare(TProduct? x, TProduct? y) =>
        x is null || y is null ? (y is null).CompareTo(x is null) : keyOf(x).CompareTo(keyOf(y));
}
