using Qel.Engine;

namespace Qel.Client;

/// <summary>Shows by its graphic's colour whether something can be used: images and texts alike.</summary>
public sealed class ColorExchange(Graphic target) : QelBehaviour
{
    public Color EnableColor { get; init; } = Color.White;

    public Color DisableColor { get; init; } = Color.White;

    public Color BanColor { get; init; } = Color.White;

    /// <summary>It may not be used at all, whatever is chosen.</summary>
    public bool Ban { get; private set; }

    public void ChangeColor(bool active, bool ban = false)
    {
        Ban = ban;
        target.Color = ban ? BanColor : active ? EnableColor : DisableColor;
    }
}

/// <summary>Several lists of them, such as one for each tab, of which one is chosen.</summary>
public sealed class ColorExchangeBundle(params IReadOnlyList<ColorExchange>[] contentList) : QelBehaviour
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

/// <summary>Gives several graphics one colour out of a list.</summary>
public sealed class ColorExchangeSerial(IReadOnlyList<Color> colorList, params IReadOnlyList<Graphic> images) : QelBehaviour
{
    /// <summary>Without a colour of that number nothing changes.</summary>
    public void ChangeColor(int index)
    {
        if (index < 0 || index >= colorList.Count)
            return;

        foreach (var image in images)
            image.Color = colorList[index];
    }
}
