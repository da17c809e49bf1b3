/*
 * Checks the two ways in which animation data reaches code by name: calls of marked methods, and
 * curves that write marked fields and properties. The nested Receiver serves both: its methods
 * note in Taken what they were given, and Told counts how often it heard that its values were
 * animated. Part of it comes from Base, so that inherited methods are covered too.
 */
using System.Numerics;

namespace Qel.Engine.Tests;

public class ByNameTests : World
{
    [Fact]
    public void An_operation_takes_the_part_of_the_call_that_it_asks_for()
    {
        var receiver = Place(new Receiver());
        // Each part has a value of its own, so the list below shows which part a method was given.
        // TakeKind is served from Int: 1 becomes WrapMode.Loop.
        var data = new Call("") { Int = 1, Float = 2.5f, Text = "text", Object = receiver };
        string[] names = ["TakeNothing", "TakeInt", "TakeFloat", "TakeText", "TakeKind", "TakeObject", "TakeAll", "TakeBase"];
        Assert.All(names, name => Assert.True(Operations.Call(receiver.SceneObject, data with { Operation = name })));

        Assert.Equal(["nothing", "1", "2.5", "text", "Loop", "Receiver", "TakeAll", "base"], receiver.Taken);
        Assert.False(Operations.Call(receiver.SceneObject, new("Unmarked")));
        Assert.True(Operations.Call("Receiver", new("TakeNothing")));
        Assert.False(Operations.Call("Nobody", new("TakeNothing")));
    }

    [Fact]
    public void Curves_drive_transforms_and_fields_and_tell_the_component()
    {
        var receiver = Place(new Receiver());
        var flash = new SceneObject("Flash");
        // Switched off first, so the curve has to find a child that is inactive.
        flash.SetActive(false);
        flash.SetParent(receiver.SceneObject);
        var up = Curve.Through((0, 0), (1, 10));
        // An empty path means the sampled object itself, others name a child. The path "Missing"
        // leads nowhere and must be passed over without disturbing the rest.
        var clip = Clip.Of(
            "Show",
            new("", Aspect.MoveY, up),
            new("", Aspect.TurnZ, up),
            new("", Aspect.Field, up, "Receiver.Width"),
            new("", Aspect.FieldZ, up, "Receiver.Tone"),
            new("", Aspect.Field, up, "Receiver.IsOn"),
            new("Flash", Aspect.Active, up),
            new("Missing", Aspect.Scale, up));

        clip.Sample(receiver.SceneObject, 0.5f);
        Assert.Equal(new Vector3(0, 5, 0), receiver.Transform.LocalPosition);
        Assert.Equal(5, receiver.Transform.LocalEulerAngles.Z, 0.01f);
        // At half time the curve gives 5. FieldZ writes just the third part of the colour, a
        // switch is on at 5, and three driven members lead to a single OnAnimated.
        Assert.Equal((5, new Color(1, 1, 5), true, 1), (receiver.Width, receiver.Tone, receiver.IsOn, receiver.Told));
        Assert.True(flash.IsActive);
    }

    internal class Base : Component
    {
        public List<string> Taken { get; } = [];

        [CalledByName]
        public void TakeBase() => Taken.Add("base");
    }

    internal sealed class Receiver : Base
    {
        /// <summary>
        /// A plain field here and properties below: both kinds must be found by name.
        /// </summary>
        [Animated]
        public float Width;

        [Animated]
        public Color Tone { get; set; } = Color.White;

        [Animated]
        public bool IsOn { get; set; }

        public int Told { get; private set; }

        [CalledByName]
        public void TakeNothing() => Taken.Add("nothing");

        [CalledByName]
        public void TakeInt(int number) => Taken.Add($"{number}");

        [CalledByName]
        public void TakeFloat(float number) => Taken.Add($"{number}");

        [CalledByName]
        public void TakeText(string text) => Taken.Add(text);

        [CalledByName]
        public void TakeKind(WrapMode kind) => Taken.Add($"{kind}");

        [CalledByName]
        public void TakeObject(Component other) => Taken.Add(other.Name);

        [CalledByName]
        public void TakeAll(Call call) => Taken.Add(call.Operation);

        protected override void OnAnimated() => Told++;
    }
}
