namespace Qel.Client.App;

/// <summary>What can be done with a deck of the player's own.</summary>
public sealed class DeckButtonManager : Row
{
    public DeckButtonManager(DeckEditManager editManager)
    {
        (Gap, Align) = (8, Engine.Align.Center);
        Children =
        [
            new OvButton(Words.Of("コピー"), ButtonLook.Sky, editManager.CopyDialog) { Icon = Art.IconCopy, Width = 130, Height = 42 },
            new OvButton(Message.Get(MstMessageEnum.Training), ButtonLook.Sky, PushComBattle)
            {
                Icon = Art.IconPower, Width = 180, Height = 42,
            },
        ];
    }

    /// <summary>The battle takes the deck as it is now.</summary>
    public void PushComBattle()
    {
        HomeDataManager.Instance.StartSaveChangedDeckRoutine();
        DialogManager.OpenModeless(new Dialog.Element(MstMessageEnum.Training, () => new DeckTrainingDialog()));
    }
}
