using Qel.Client.App;
using Qel.Client.Master;
using Qel.Shared.Master;
using static Qel.Shared.Master.MstBtltutCommandEnum;

namespace Qel.Client.Tests.Battle;

/// <summary>How a script is carried out, with small ones.</summary>
public sealed class LessonTests : World
{
    private readonly BattleTutorialManager _manager = Place(new BattleTutorialManager());

    [Theory]
    [InlineData("quick", 2)] // its lines take no time and follow in the frame after the start
    [InlineData("slow", 6)] // three frames, and the next line in the one after them
    [InlineData("open", 2)] // without an end it goes on into the next script
    [InlineData("unknown", 1)]
    public void A_script_takes_as_long_as_its_lines(string script, int frames)
    {
        Fill(
            ("quick", DRAW_CAMERA, 1), ("quick", END, 0),
            ("slow", WAIT, 1), ("slow", DRAW_CAMERA, 1), ("slow", END, 0),
            ("open", WAIT, 0), ("next", DRAW_CAMERA, 1));
        GameCamera.DrawCamActEnable = false;
        Step();
        var play = _manager.BattleTutorialPlay(script);
        var count = 0;
        do
        {
            play.MoveNext();
            Step();
        }
        while (++count < 100 && !_manager.IsEnd());

        Assert.Equal((frames, script != "unknown"), (count, GameCamera.DrawCamActEnable));
    }

    [Fact]
    public void A_line_succeeds_in_the_first_circle_that_holds_its_end()
    {
        Assert.True(_manager.CheckDrawInput(new(9, 0, 9)));
        var first = _manager.RegistDrawInputCheckPosition(new(1, 0, 0), 1);
        var second = _manager.RegistDrawInputCheckPosition(new(0, 0, 0), 2);

        Assert.False(_manager.CheckDrawInput(new(0, 0, 2.1f)));
        Assert.True(_manager.IsinDrawInputCircle(new(2, 0, 0)));
        Assert.False(first.Success);
        Assert.True(_manager.CheckDrawInput(new(2, 0, 0))); // on the edge of both
        Assert.Equal((true, false), (first.Success, second.Success));
    }

    private static void Fill(params (string Script, MstBtltutCommandEnum Type, int Index)[] rows)
    {
        var commands = rows.Select((row, id) => new MstBtltutCommandTableRecord
        {
            Id = id, Name = row.Script, Type = row.Type, Index = row.Index,
        }).ToArray();
        MstBtltutCmdWaitRecord[] waits = [new() { Id = 1, Type = 1, Param = 0.09f }];
        MasterdataManager.Fill(type => type == typeof(MstBtltutCommandTableRecord) ? commands
            : type == typeof(MstBtltutCmdWaitRecord) ? waits
            : null);
    }
}
