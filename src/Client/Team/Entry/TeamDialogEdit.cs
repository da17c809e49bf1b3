using Qel.Shared.Protocol;

/// <summary>Where the leader changes his team.</summary>
public sealed class TeamDialogEdit : DialogContents
{
    /// <param name="detail">The team as it is.</param>
    /// <param name="editButtonEvent">Gets it as it is then.</param>
    public TeamDialogEdit(ProtocolCmdAppGetTeamDetailsResponse detail, Action<ProtocolCmdAppGetTeamDetailsResponse> editButtonEvent)
    {
        (Width, Height) = (1080, 620);
        var form = new TeamCreateManager(detail) { Stretch = WindowLook.Page };
        form.EditButtonEvent += editButtonEvent;
        Children = [form];
    }
}
