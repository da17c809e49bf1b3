/*
 * Defines the blocks of text that a reward can have below its picture. Default, Count and Limit
 * build on one another, each adding to what its base constructor has laid out, so Show can take
 * any of them as a Default and write the name. LimitCardpack stands apart, as a balloon with a
 * fixed message and no name.
 */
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
    private class Count : Default
    {
        public Count()
        {
            Numbers.Add(Num);
            // Default's constructor has already run, so the numbers come below the name.
            Add(Numbers);
        }

        public Label Num { get; } = new() { Font = Fonts.Head };

        protected Row Numbers { get; } = new() { Height = 34, Gap = 4, Align = Align.Center };
    }

    /// <summary>With the most that a day can bring.</summary>
    private sealed class Limit : Count
    {
        public Limit()
        {
            Num.Font = Fonts.Strong;
            // Num is already in the row from Count's constructor, so the word has to be moved to
            // the front: word, current number, maximum.
            Numbers.Add(new Words("きょう") { Font = Fonts.Caption with { Size = 16 } }).SceneObject.SetAsFirstSibling();
            Numbers.Add(MaxNum);
        }

        public Label MaxNum { get; } = new() { Font = Fonts.Strong with { Size = 16 } };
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
