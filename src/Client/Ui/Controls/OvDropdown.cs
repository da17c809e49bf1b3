/*
 * Dresses the dropdown in the game's art and ties its list to the back key. Click and submit both
 * go through OpenByHand, which opens the list and then raises the event that plays the tap sound.
 * While a list is alive, each update asks BackKey about the list's canvas and closes the list when
 * it answers yes.
 */
namespace Qel.Client.App;

/// <summary>Shows one of several options. Its list lies over everything, dialogs included.</summary>
public sealed class OvDropdown : Dropdown
{
    public OvDropdown()
    {
        SceneObject.Add(new Image(Art.ButtonMilk) { IsTarget = true });
        (Width, Height) = (220, 58);
        Caption = new Label { Stretch = new Border(20, 8, 52, 2), Font = Fonts.Strong, Fit = (15, 23) };
        Children = [Caption, new Image(Art.IconDown) { Anchor = Anchor.MiddleRight, X = -14, Y = 3, Width = 32, Height = 32 }];
        MakeFrame = () => new Image(Art.List) { IsTarget = true };
        MakeRow = option => MakeOption(option);
        ListPadding = new Border(10, 10, 10, 10);
        // Subscribed first, so the sound plays before the handlers that others add.
        OnPointerDownEvent += PlaySe;
    }

    /// <summary>The player has opened the list.</summary>
    public event Action? OnPointerDownEvent;

    /// <summary>Off keeps the list closed.</summary>
    public bool TouchEnable { get; set; } = true;

    public void SetDefaultCaption(string caption) => Caption!.Text = caption; // made with the dropdown

    public override void OnPointerClick(PointerEvent pointer) => OpenByHand();

    public override void OnSubmit() => OpenByHand();

    protected override SceneObject CreateList()
    {
        var list = base.CreateList();
        // Registers the list's canvas, the same one that OnUpdate later asks about, so this needs
        // the list that the base has just made.
        BackKey.Enter(list.Get<Canvas>()!); // made above
        return list;
    }

    protected override void OnUpdate()
    {
        // The list is checked first because there is a canvas to ask about only while it is alive.
        if (List.IsAlive() && BackKey.Push(List.Get<Canvas>()))
            Close();
    }

    private void OpenByHand()
    {
        // TouchEnable is checked only here, so it stops clicks and submits but not a direct call
        // of Open.
        if (!TouchEnable || IsOpen)
            return;

        Open();
        // Open may leave the list closed; then neither the sound nor the other handlers run.
        if (IsOpen)
            OnPointerDownEvent?.Invoke();
    }

    private static void PlaySe()
    {
        Audio.Se.Play(Audio.SeConstants.se_tap);
    }

    private static Toggle MakeOption(string option)
    {
        var mark = new Image(Art.HollowChosen) { Stretch = 0 };
        return new Toggle
        {
            Height = 50, With = [new HitArea()], Mark = mark,
            Children = [mark, new Label(option) { Stretch = new Border(14, 0), Font = Fonts.Strong, Fit = (15, 23) }],
        };
    }
}
