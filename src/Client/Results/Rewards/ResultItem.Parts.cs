namespace Qel.Client.App;

/// <summary>What can stand below a reward's picture.</summary>
public sealed partial class ResultItem
{
    /// <summary>The name alone.</summary>
    private class Default : Column
    {
        public Default()
        {
            (Gap, Align) = (2, Align.Center);
            Add(NameText);
        }

        public Label NameText { get; } = new()
        {
            Font = Fonts.Strong, Fit = (15, 20), Width = 150, Height = 26, Alignment = Anchor.MiddleCenter,
        };
    }

    /// <summary>With the number.</summary>
    private sealed class Count : Default
    {
        public Count() => Add(Num);

        public Label Num { get; } = new()
        {
            Font = Fonts.Head, Fit = (15, 28), Width = 150, Height = 34, Alignment = Anchor.MiddleCenter,
        };
    }

    /// <summary>There was no room for another card pack.</summary>
    private sealed class LimitCardpack : Panel
    {
        public LimitCardpack()
        {
            (Width, Height, Back) = (156, 62, Art.Balloon);
            Add(new Label(App.Message.Get(MstMessageEnum.BattleResultLimitCardPack))
            {
                Stretch = new Border(10, 8), Font = Fonts.Caption, Fit = (15, 17), Alignment = Anchor.MiddleCenter, Wraps = true,
            });
        }
    }
}
