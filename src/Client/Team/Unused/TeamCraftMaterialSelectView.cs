/*
 * Adds two buttons and a hint to the view of chosen cards. Choose opens the selector with the
 * present cards and takes over what comes back; Confirm shows them once more and then empties the
 * choice. Both end in SetSelectCardDatas, which keeps the icons, the hint and the button in step.
 */
using SelectCardData = Qel.Client.App.TeamCraftMaterialSelector.SelectCardData;

namespace Qel.Client.App;

/// <summary>
/// The same with buttons to choose them, card by card with a number,
/// and to say that they are the right ones. Nothing is sent.
/// </summary>
public sealed class TeamCraftMaterialSelectView : TeamCraftMaterialView
{
    private readonly OvButton _materialButton;
    private readonly OvButton _createButton;
    private readonly Label _selectInfo;

    /// <summary>
    /// Makes the parts as arguments, since the other constructor needs each of them twice.
    /// </summary>
    public TeamCraftMaterialSelectView() : this(
        new(Message.Get(MstMessageEnum.SelectMaterial), ButtonLook.Sky) { Width = 260 },
        new(Words.Of("クラフト！"), ButtonLook.Gold) { Width = 260 },
        new(Message.Get(MstMessageEnum.CraftCreatePleaseSelectMessage)) { Font = Fonts.Body })
    {
    }

    /// <summary>
    /// The base constructor places these parts in its layout and runs before this body. Receiving
    /// them as parameters lets the same objects go to the base and into the fields.
    /// </summary>
    private TeamCraftMaterialSelectView(OvButton material, OvButton create, Label info)
        : base(info, new Row { Gap = 8, Children = [material, create] }) =>
        (_materialButton, _createButton, _selectInfo) = (material, create, info);

    /// <summary>
    /// The base calls SetSelectCardDatas, which is overridden here, so hint and button are right
    /// from the start. The handlers are added with each call, so call it once.
    /// </summary>
    public override void Init(SelectCardData[]? selectCardData)
    {
        base.Init(selectCardData);
        _materialButton.Clicked += Choose;
        _createButton.Clicked += Confirm;
    }

    public override void SetSelectCardDatas(SelectCardData[] selectCardDatas)
    {
        base.SetSelectCardDatas(selectCardDatas);
        // With no cards the hint shows and the button is off; with at least one it is the other
        // way round.
        _selectInfo.IsShown = selectCardDatas.Length == 0;
        _createButton.SetEnable(selectCardDatas.Length > 0);
    }

    private void Choose()
    {
        var question = new Dialog.Element<TeamCraftDialogContent>(MstMessageEnum.SelectMaterial, () => new TeamCraftDialogContent())
        {
            ContentsInit = contents => contents.Init(SelectCardDatas),
        };
        DialogManager.OpenModeless(question.Ok(_ =>
        {
            // Copied into an array of its own, so that the view doesn't hold the selector's list.
            SetSelectCardDatas([.. question.Shown.GetSelectCardDatas()]);
            return true;
        }));
    }

    private void Confirm()
    {
        var question = new Dialog.Element<TeamCraftConfirm>(MstMessageEnum.Message_00237, () => new TeamCraftConfirm())
        {
            ContentsInit = contents => contents.Init(SelectCardDatas),
        };
        DialogManager.OpenModeless(question.Cancel().Ok(Message.Get(MstMessageEnum.Decide), _ =>
        {
            // Leaves no cards, which also turns the button off and brings the hint back.
            SetSelectCardDatas([]);
            return true;
        }));
    }
}
