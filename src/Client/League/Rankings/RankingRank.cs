namespace Qel.Client.App;

/// <summary>The place of a team or of one of its members. Who has none shows nothing.</summary>
public sealed class RankingRank : QelElement
{
    private readonly PlaceNumber _number = new();

    public RankingRank() => Layout = _number;

    public enum NumberType
    {
        First,
        Second,
        Third,
        FourToNinetyNine,
        OverNinetyNine,
    }

    public void Initialize(long order)
    {
        _number.IsShown = order >= 1;
        if (order >= 1)
            _number.Show(order, (int)TypeOf(order));
    }

    private static NumberType TypeOf(long order) => order switch
    {
        <= 3 => (NumberType)(order - 1),
        < 100 => NumberType.FourToNinetyNine,
        _ => NumberType.OverNinetyNine,
    };
}
