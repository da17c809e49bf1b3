using Qel.Client.Game;

namespace Qel.Client.App;

public static class SequenceManagerExtensions
{
    public static void LoadHome(this SequenceManager sequence) => sequence.Load("Home/HomeManager");

    public static void LoadGame(this SequenceManager sequence, Action? callback = null) => sequence.Load(GameScene.Name, callback);
}
