namespace Qel.Client.App;

/// <summary>Stands on each further canvas of a page, so that the picture of the page shows that too.</summary>
public sealed class AdditiveCanvasBehaviour : QelBehaviour
{
    protected override void OnStart() => HomeMultiSceneManager.AddCameraToCanvas(SceneObject.Get<Canvas>()!); // it stands on one
}
