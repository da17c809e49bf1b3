/*
 * Presses, drags and switches single controls and checks what they report: buttons, sliders,
 * dropdowns and badges. Show puts one element on a canvas of its own and lets a frame pass, after
 * which it can be touched. Callbacks write their names into a list, so that their order is checked
 * along with their number.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Engine;
using Qel.Engine.Tests;

namespace Qel.Client.Tests.Ui;

public sealed class ButtonTests : World
{
    private readonly List<string> _happened = [];

    [Theory]
    [InlineData(10, new[] { "down", "click" })]
    [InlineData(40, new[] { "down", "long", "click" })] // the click still follows
    public void A_press_may_be_short_or_long(int frames, string[] happened)
    {
        var button = Show(new OvButton(() => _happened.Add("click"))
        {
            With = [new HitArea()], onPointerDown = () => _happened.Add("down"), onLongPress = () => _happened.Add("long"),
        });
        Hand.Press(button);
        // The long press has to come after more than 10 and at most 40 frames of holding.
        Step(frames);
        Hand.Release(Hand.PlaceOf(button));
        Assert.Equal(happened, _happened);
    }

    [Fact]
    public void A_button_that_is_switched_off_while_it_is_held_comes_back_unpressed()
    {
        var button = Show(new OvButton(() => _happened.Add("click")) { With = [new HitArea()] });
        Hand.Press(button);
        // The release falls into the time in which the button is off. It must not count as a
        // click, nor may the button still look held once it is on again.
        button.SetEnable(false);
        Hand.Release(Hand.PlaceOf(button));
        button.SetEnable(true);
        Step();
        Assert.Empty(_happened);
        Assert.NotEqual(ControlState.Pressed, button.State);
    }

    [Theory]
    [InlineData(0.58f, 0.5f, 14)]
    [InlineData(0.75f, 4 / 6f, 14)] // halfway between two marks the even one counts
    [InlineData(0.58f, 0.5f, 100)] // within a frame
    public void A_slider_glides_to_the_nearest_mark(float value, float mark, float speed)
    {
        // Seven marks lie a sixth apart. 0.58 * 6 = 3.48 goes to mark 3, which is 0.5; 0.75 * 6 =
        // 4.5 goes to the even mark 4, which is 4/6. The highest speed must arrive there too and
        // not shoot past.
        var (slider, told) = (new CommonSlider { ConvergenceSpeed = speed }, 0f);
        slider.Init(0, 7, "", 300, 30, default, now => told = now);
        Show(slider);
        slider.SetValue(value);
        slider.ReleaseTouch();
        Step(60);
        Assert.Equal((mark, mark), (told, slider.CurrentValue));
    }

    /// <summary>At full value half of it stands beyond the groove.</summary>
    [Fact]
    public void A_slider_can_be_dragged_by_every_part_of_its_handle()
    {
        var slider = new CommonSlider();
        slider.Init(1, 7, "", 300, 28, default, _ => { });
        Show(slider);
        // Takes hold 10 to the right of the handle's centre, on the half beyond the groove.
        var end = Hand.PlaceOf(slider.SceneObject.GetBelow<Slider>()!.Handle!) + new Vector2(10, 0);
        Input.Feed(new InputEvent(InputKind.PointerDown) { Position = end });
        Step();
        // The pointer ends at 10 - 160 = -150 from the old centre. That is half of the 300 given
        // to Init, so the value falls from 1 to 0.5.
        Hand.MoveTo(end - new Vector2(160, 0));
        Assert.Equal(0.5f, slider.CurrentValue, tolerance: 0.01f);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_dropdown_opens_by_click_and_key_unless_it_is_locked(bool canOpen, int times)
    {
        foreach (var open in new Action<OvDropdown>[] { dropdown => Hand.Click(dropdown), dropdown => dropdown.OnSubmit() })
        {
            var dropdown = Show(new OvDropdown { Options = ["one", "two"], TouchEnable = canOpen });
            dropdown.OnPointerDownEvent += () => _happened.Add("opened");
            open(dropdown);
            // OnSubmit has to raise OnPointerDownEvent just as a click does, once when it opens
            // and not at all when locked.
            Assert.Equal((canOpen, times), (dropdown.IsOpen, _happened.Count));
            _happened.Clear();
            // Gone at once, so that the second way of opening doesn't meet the first dropdown.
            dropdown.SceneObject.DestroyNow();
        }
    }

    [Theory]
    [InlineData(5, true, true)]
    [InlineData(5, false, false)] // before the training is over nothing calls
    [InlineData(0, true, false)]
    public void A_badge_shows_when_there_is_news(int count, bool isFinished, bool isShown)
    {
        var badge = Show(new CommonBatch());
        // What SetCount returns and what the image shows must agree.
        Assert.Equal(isShown, badge.SetCount(CommonBatch.Type.Normal, CommonBatch.Notation.Number, count, isFinished));
        Assert.Equal(isShown, badge.SceneObject.Get<Image>()!.Enabled);
    }

    [Theory]
    [InlineData(99, true, "99")]
    [InlineData(150, true, "99+")]
    [InlineData(150, false, "150")]
    public void A_badge_may_stay_short(int count, bool isShort, string text)
    {
        var badge = Show(new CommonBatch { IsShort = isShort });
        // Takes no word on whether the training is over, so the text alone is under test.
        badge.ForceSetCount(CommonBatch.Type.Normal, CommonBatch.Notation.Number, count);
        Assert.Equal(text, badge.SceneObject.GetBelow<Label>()!.Text);
    }

    private static T Show<T>(T element) where T : Element
    {
        Place(new Canvas { Children = [element] });
        Step();
        return element;
    }
}
