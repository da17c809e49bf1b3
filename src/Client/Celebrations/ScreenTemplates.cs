/*
 * Maps asset paths to factories, so that screen parts built in code can be asked for like loaded
 * assets. Select looks the path up without regard to case and wraps the factory in a loader,
 * building nothing itself; a path without an entry gives null.
 */
namespace Qel.Client.App;

/// <summary>Parts of screens that are asked for by a path, as master data or a name chooses among them.</summary>
public sealed class ScreenTemplates : AssetManager.ILoadSelector
{
    private static readonly Dictionary<string, Func<SceneObject>> _templates = new(StringComparer.OrdinalIgnoreCase)
    {
        ["2D/Prefab/Home/League/League_RankUp_Acorn"] = () => RankUp(0xF2A93B),
        ["2D/Prefab/Home/League/League_RankUp_Mushroom"] = () => RankUp(0xFF6F5E),
        ["2D/Prefab/Home/League/League_RankUp_Honey"] = () => RankUp(0xFFD04A),
        ["2D/Prefab/Home/League/League_RankUp_Star"] = () => RankUp(0x9C7CFF),
        ["2D/Prefab/Home/League/League_RankUp_D"] = () => RankUp(0x84D84A),
        ["2D/Template/Tutorial/Tut_BattleConfetti"] = () => new Confetti().SceneObject,
        ["2D/Template/Tutorial/Tut_BattleBtmText"] = () => new TutBattleBtmText().SceneObject,
        ["2D/Template/Tutorial/Tut_Balloon/Tut_BalloonSS"] = () => new TutBalloonSS().SceneObject,
        ["2D/Template/Tutorial/Tut_BattleArrow"] = () => new BattleTutorialArrow().SceneObject,
        ["3D/TreasureBook/TreasureBook01"] = () => new TreasureBook().SceneObject,
    };

    public IAssetLoader? Select<T>(IAssetAddress address) where T : class =>
        _templates.TryGetValue(address.Path, out var make) ? new ReadyLoader(new SceneTemplate(make)) : null;

    /// <summary>
    /// The league variants differ only in the colour of their sky. What comes back has no texts or
    /// emblems yet; PerformanceRankUp.Init has to set them.
    /// </summary>
    private static SceneObject RankUp(uint color) => new PerformanceRankUp(Color.Rgb(color)).SceneObject;
}
