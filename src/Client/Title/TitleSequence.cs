using Qel.Client.Network;
using Qel.Shared.Protocol;

namespace Qel.Client.App;

/// <summary>The title: a tap leads the player, known or new, into the game.</summary>
public sealed partial class TitleSequence : Component
{
    public static IEnumerable<SceneObject> Build() => [new TitleSequence().SceneObject];

    protected override void OnStart() => StartRoutine(Play());

    /// <summary>The curtain is closed by now.</summary>
    protected override void OnDestroyed() => Components.Find<BookTable>()?.Leave();

    private static IEnumerator Play()
    {
        var table = BookTable.OfStart;
        Audio.Bgm.Play(Audio.BgmConstants.bgm_title);
        yield return table.ShowTitle();
        yield return Wait.Until(() => Input.WasPressed);
        Audio.Se.Play(Audio.SeConstants.se_fix_01);
        yield return Enter(DataManager.Instance);
        yield return Download(table.OpenBook);
        Audio.Se.Play(Audio.SeConstants.se_page_turn_02);
        yield return table.OpenBook();
        yield return LoadNext();
    }

    private static IEnumerator Enter(DataManager data)
    {
        NetworkManager.LoadIds();
        if (NetworkManager.AccountId.Length == 0)
        {
            var account = data.Send(() => new ProtocolCmdRegisterUserRequest());
            yield return account;
            NetworkManager.SaveIds(account.Reply?.AccountId ?? "", account.Reply?.Uuid ?? "", account.Reply?.TransferId ?? "");
        }

        yield return data.Login();
        yield return data.SendGetUserData();
        data.InitSettingId();
    }
}
