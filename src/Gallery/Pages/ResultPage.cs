/*
 * Builds a battlefield with its towers and one scene object whose Opener plays the result: Blue
 * with two broken towers against Red with one. Opener also lends itself to BattleMaster as the
 * source of master records.
 */
using Qel.Client.App;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Master;

namespace Qel.Game;

/// <summary>The result of a battle that was won by two towers to one.</summary>
internal static class ResultPage
{
    public static IEnumerable<SceneObject> Build()
    {
        Toolkit.Start();
        return [.. Field.Build(), .. Field.Towers(), new SceneObject("Result") { With = [new GameManager(), new ServerMediator { InterfaceObject = new ServerMediatorLocal(new Random()) }, new Opener()] }];
    }

    private sealed class Opener : Component, IBattleTables
    {
        private readonly MasterTables _master = MasterTables.Load();

        /// <summary>
        /// The field initializer has loaded _master before this body runs, so the tables can answer
        /// from the moment they are registered, ahead of OnStart.
        /// </summary>
        public Opener() => BattleMaster.Tables = this;

        IMasterRecord[] IBattleTables.Get(Type recordType) => _master.Get(recordType);

        protected override void OnStart()
        {
            ResultManager.Play(MstCardEnum.KNIGHTWHITE, Side("ヒナ", 2, ResultUserData.ColorType.Blue), Side("もりのクマ", 1, ResultUserData.ColorType.Red), () => { });
        }

        private static ResultUserData Side(string name, int towers, ResultUserData.ColorType color) => new()
        {
            Type = color, BreakTowerCount = towers, UserData = new() { DisplayData = new() { UserName = name } },
        };
    }
}
