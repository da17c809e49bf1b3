namespace Qel.Client.App;

/// <summary>Makes studios, and opens the window in which a card's models are large.</summary>
public static class ModelStudioManager
{
    /// <summary>Belongs to the caller, who destroys it.</summary>
    public static ModelStudio CreateStudio(ModelStudioOption? option = null)
    {
        var studio = new ModelStudio(option ?? new() { Type = ModelStudioOption.DispType.Dialog });
        Scenes.Place(studio.SceneObject);
        return studio;
    }

    public static void OpenDialog(long cardId, ModelStudio? modelStudio = null)
    {
        if (MasterdataManager.Get<MstCardRecord>(cardId) is { } card)
            DialogManager.OpenModeless(new Dialog.Element(card.Name ?? "", () => new ModelStudioDialog(cardId, modelStudio)));
    }
}
