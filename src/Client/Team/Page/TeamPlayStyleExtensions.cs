/*
 * Maps a team's play style to its display name, fetching the text through Message.Get at each
 * call, so no name is kept from one call to the next.
 */
using Qel.Shared.Constants.TeamDef;

namespace Qel.Client.App.Sequence.Home.Team;

public static class TeamPlayStyleExtensions
{
    /// <summary>Empty for a style that this version doesn't know.</summary>
    public static string ToName(this PlayStyle style) => style switch
    {
        PlayStyle.Thoroughly => Message.Get(MstMessageEnum.Message_00192),
        PlayStyle.Decent => Message.Get(MstMessageEnum.Message_00191),
        PlayStyle.Chillin => Message.Get(MstMessageEnum.Message_00190),
        _ => "",
    };
}
