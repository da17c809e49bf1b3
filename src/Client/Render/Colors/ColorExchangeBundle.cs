namespace Qel.Client;

/// <summary>Several lists of them, such as one for each tab, of which one is chosen.</summary>
public sealed class ColorExchangeBundle(params IReadOnlyList<ColorExchangeBase>[] contentList) : QelBehaviour
{
    /// <summary>Banned ones keep their colour.</summary>
    public void ChangeColor(int index)
    {
        for (var i = 0; i < contentList.Length; i++)
        {
            foreach (var one in contentList[i].Where(one => !one.Ban))
                one.ChangeColor(i == index);
        }
    }

    /// <summary>Changes one list, banned ones included.</summary>
    public void ChangeColor(int index, bool enable, bool ban = false)
    {
        foreach (var one in contentList.ElementAtOrDefault(index) ?? [])
            one.ChangeColor(enable, ban);
    }
}
