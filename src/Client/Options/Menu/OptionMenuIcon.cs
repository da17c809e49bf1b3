namespace Qel.Client.App;

/// <summary>An entry of the options: its picture with its name, and a badge when something waits there.</summary>
public sealed class OptionMenuIcon : Panel
{
    private readonly CommonBatch _batch = new();

    public OptionMenuIcon(OptionDialogMain.DialogType menuId, string text, Sprite picture, Action<OptionDialogMain.DialogType> onClick)
    {
        MenuId = menuId;
        (Width, Height) = (178, 196);
        Children =
        [
            new OvButton(ButtonLook.Milk, () => onClick(MenuId))
            {
                Stretch = 0,
                Contents = new Column
                {
                    Align = Align.Center, Pack = Align.Center, Gap = 4,
                    Children =
                    [
                        new Image(picture) { Width = 124, Height = 104 },
                        new Label(text)
                        {
                            Font = Fonts.Strong, Width = 150, Height = 66, Fit = (15, 24),
                            Alignment = Anchor.MiddleCenter, Wraps = true,
                        },
                    ],
                },
            },
            _batch,
        ];
    }

    public OptionDialogMain.DialogType MenuId { get; }

    /// <summary>Beginners see it too: the button that has led them here counts the same.</summary>
    public void SetBatch(int batchNum, CommonBatch.Notation notation) =>
        _batch.ForceSetCount(CommonBatch.Type.Special, notation, batchNum);
}
