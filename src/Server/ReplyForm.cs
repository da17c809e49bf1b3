using System.Reflection;
using Qel.Shared.Constants.MissionDef;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Server;

/// <summary>The places of a reply that are filled in alike for all commands, whatever their names are there.</summary>
internal sealed class ReplyForm(Type type)
{
    private readonly PropertyInfo _code = type.GetProperty(nameof(IProtocolCommonResponse.ResCode))!;
    private readonly PropertyInfo? _missions = PlaceFor(type, typeof(List<MissionData>));
    private readonly PropertyInfo? _user = PlaceFor(type, typeof(UserData));

    public IProtocolCommonResponse New(int code)
    {
        var reply = (IProtocolCommonResponse)Activator.CreateInstance(type)!;
        _code.SetValue(reply, code);
        return reply;
    }

    public void FillIn(IProtocolCommonResponse reply, Player player)
    {
        if (_user is not null && !player.KeepsUserBack)
        {
            _user.SetValue(reply, player.User);
            if (player.Profile.TeamId > 0) // who isn't in one any more still has to hear so
                player.State.KnownTeam = player.Profile.TeamId;
        }

        if (player.Missions.HaveChanged)
            _missions?.SetValue(reply, player.Missions.All);
    }

    private static PropertyInfo? PlaceFor(Type type, Type content) =>
        type.GetProperties().FirstOrDefault(place => place.PropertyType == content);
}
