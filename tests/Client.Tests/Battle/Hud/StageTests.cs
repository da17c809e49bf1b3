/*
 * Checks that a stage can be built whatever its features' table rows say, and that the light of a
 * battle doesn't outlast it. Both tests touch state shared beyond the scene, namely the master
 * tables and the shader globals, so it matters that each value is put back.
 */
using System.Numerics;
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Engine;
using Qel.Shared.Master;
using static Qel.Client.App.BtlLogicEnum;

namespace Qel.Client.Tests.Battle.Hud;

public sealed class StageTests : HudWorld
{
    [Theory]
    [InlineData("bush", true)]
    [InlineData("", true)] // the first look of all
    [InlineData("moon", false)]
    public void A_stage_is_built_whatever_its_features_look_like(string bg, bool isSeen)
    {
        Enter();
        var bushes = MasterdataManager.All<MstStageGimmickRecord>()
            .First(row => row.GimmickType == MstStageGimmickTypeEnum.Grass);
        var before = bushes.Bg;
        bushes.Bg = bg;
        try
        {
            // MoveNext runs the routine to its first pause, which is far enough to build the
            // features. True means that it came there without an exception.
            Assert.True(Ground.Instance.Init(Game.MyTeam, (long)MstStageEnum.Bush01).MoveNext());
        }
        finally
        {
            bushes.Bg = before; // the tables serve all tests
        }

        var names = Hud.GetCanvasLayer(BattleUiManager.CanvasLayer.PlayerLayer2)
            .GetAllBelow<ArrowGimmick>(withInactive: true);
        Assert.Equal(isSeen, names.Count > 0);
    }

    [Fact]
    public void Other_scenes_have_the_usual_light_after_a_battle_of_the_far_side()
    {
        GameLight.Init(TeamType.TType_Home);
        var usual = (Light(), Leaning.Way);
        GameLight.Init(TeamType.TType_Visitor);
        // If both sides had the same light, the last check would pass without anything being
        // restored.
        Assert.NotEqual(usual, (Light(), Leaning.Way));

        // Shader globals don't belong to a scene object, so destroying the light has to set them
        // back itself.
        GameLight.Instance.SceneObject.DestroyNow();
        Assert.Equal(usual, (Light(), Leaning.Way));

        static Vector4 Light() => Shader.Globals.Vectors["_ToLight"];
    }
}
