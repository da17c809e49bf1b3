/*
 * Checks how parts of a screen are found by path through nested binders, and how the transform
 * helpers change one axis at a time. The binder test adds references with clashing names on
 * purpose, to settle which of them answers.
 */
using System.Numerics;
using Qel.Engine;

namespace Qel.Client.Tests;

public class ObjectBinderTests : World
{
    [Fact]
    public void Parts_are_found_by_name_through_nested_binders()
    {
        var title = new Label("Title");
        var panel = new ObjectBinder { ObjectReferences = [new("Title", title.SceneObject), new("Direct", title)] };
        var screen = new ObjectBinder
        {
            ObjectReferences =
            [
                new("Panel", panel.SceneObject), new("Panel/Close", title.SceneObject),
                new("Free/Title", title.SceneObject), new("Panel", title.SceneObject),
            ],
        };

        // "Panel" leads to an object with its own binder, which then looks up "Title". The label
        // is found through its scene object.
        Assert.Same(title, screen.FindObject<Label>("Panel/Title"));
        Assert.Same(title.Transform, screen.FindObject<Transform>("Panel/Title"));
        Assert.Null(screen.FindObject<Label>("Panel/Close")); // the panel answers, and has none
        Assert.Same(title, screen.FindObject<Label>("Free/Title")); // no binder has the first name
        // "Direct" refers to the label itself and not to a scene object, so only a search by
        // component finds it.
        Assert.Null(panel.FindSceneObject("Direct"));
        Assert.Same(title, panel.FindObject<Label>("Direct"));

        screen.SetUIText("Panel/Title", "Hello");
        screen.ActivateSceneObject("Panel/Title", false);
        // An unknown name is passed over without an exception.
        screen.ActivateSceneObject("Nowhere");
        Assert.Equal(("Hello", false), (title.Text, title.IsShown));

        // The screen now refers to itself, and the search must still come to an end. A label
        // reached by several references is listed repeatedly.
        screen.AddReference("Self", screen.SceneObject);
        Assert.Equal([title, title, title, title], screen.FindObjectsRecursively<Label>());
    }

    [Fact]
    public void Models_are_placed_sized_and_turned_along_single_axes()
    {
        var (stand, model) = (new SceneObject("Stand"), new SceneObject("Model"));
        Scenes.Place(stand);
        model.SetParent(stand);
        stand.Transform.SetLocalPosition(10, 20, 30);
        var place = model.Transform;
        place.SetPositionY(5);
        place.AddPositionX(1);
        place.AddLocalPositionZ(-2);
        place.SetLocalScaleX(2);
        place.AddLocalScaleY(2);
        place.SetLocalEulerAnglesY(30);
        place.AddLocalEulerAnglesY(15);
        // World changes are turned into local ones: world Y 5 under a stand at 20 gives 5 - 20 =
        // -15. Adding to a scale is a sum, 1 + 2 = 3, not a product.
        Assert.Equal((new(1, -15, -2), new(2, 3, 1)), (place.LocalPosition, place.LocalScale));
        Assert.Equal(45, place.LocalEulerAngles.Y, 0.001f);
        place.Identity();
        // Identity resets the local values, so the model sits exactly where its parent is.
        Assert.Equal((stand.Transform.Position, Vector3.One, Quaternion.Identity), (place.Position, place.LocalScale, place.LocalRotation));

        stand.Transform.RemoveAllChildren();
        Step();
        Assert.Equal((true, false), (stand.IsAlive(), model.IsAlive()));
    }
}
