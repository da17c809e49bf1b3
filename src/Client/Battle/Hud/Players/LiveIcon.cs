namespace Qel.Client.App;

/// <summary>Tells that this battle is watched: live, or as a replay.</summary>
public sealed class LiveIcon : SingletonBehaviour<LiveIcon>
{
    public required Label Text { get; init; }

    public void Apply(GAME_MODE value)
    {
        SceneObject.SetActive(value != GAME_MODE.Normal);
        Text.Text = value == GAME_MODE.Replay ? "Replay" : "Live";
    }
}
