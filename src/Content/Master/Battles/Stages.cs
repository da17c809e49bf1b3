/*
 * Holds the hand-written data of the stages: the features that can lie on the ground, the effects
 * these have, and one sheet for each stage. A sheet names a feature and its corner; StageRows
 * looks up the size in Features, adds the mirrored twin and writes the records. A feature points
 * to its effect by number. Ordinary picks the stages for normal play by comparing enum values with
 * normal01, so neither the order nor the grouping of the sheets has a say in it.
 */
using System.Collections.Immutable;
using Qel.Shared.Master;
using static Qel.Content.Master.Battles.StageFeature;
using static Qel.Content.Master.Battles.StageMap;
using static Qel.Shared.Master.MstStageEnum;

namespace Qel.Content.Master.Battles;

/// <summary>The stages, 25 by 14 cells.</summary>
public static class Stages
{
    /// <summary>
    /// Each Id comes from StageFeature, and Effect refers to an Id in Effects; the pond sets none.
    /// Width and Height also decide where twins go, so changing them moves things on existing
    /// stages. With a width of 4, a pond at (11, 6) would no longer be its own twin: 25 - 11 - 4 =
    /// 10, and a second pond would overlap the first. Only an odd width and an even height can sit
    /// in the exact middle of 25 by 14 cells.
    /// </summary>
    public static readonly ImmutableArray<MstStageGimmickRecord> Features =
    [
        new() { Id = (long)Pond, Value = "POND", Name = "Pond", GimmickType = MstStageGimmickTypeEnum.Pond, Width = 3, Height = 2 },
        new()
        {
            Id = (long)Bush, Value = "BUSH", Name = "Bush", GimmickType = MstStageGimmickTypeEnum.Grass,
            Width = 3, Height = 2, Effect = 1,
            Title = "しげみ", TitleColor = "#4E9A34", IconName = "IconGimmickBush", Bg = "bush",
        },
        new()
        {
            Id = (long)Embers, Value = "EMBERS", Name = "Embers", GimmickType = MstStageGimmickTypeEnum.Fire,
            Width = 3, Height = 2, Effect = 2,
            Title = "あちち炭", TitleColor = "#E8632B", IconName = "IconGimmickEmbers", Bg = "embers",
        },
        new()
        {
            Id = (long)Sand, Value = "SAND", Name = "Sand", GimmickType = MstStageGimmickTypeEnum.Desert,
            Width = 5, Height = 2, Effect = 3,
            Title = "砂場", TitleColor = "#D9A441", IconName = "IconGimmickSand", Bg = "sand",
        },
    ];

    /// <summary>
    /// The ids are what Effect in Features refers to: the bush uses 1, the embers 2 and the sand 3.
    /// Renumbering one side alone would give a feature the wrong effect or none. Which parameters
    /// are set depends on the type: the damage row has an interval and a value, the debuff row a
    /// single whole number, and the stealth row none.
    /// </summary>
    public static readonly ImmutableArray<MstStageGimmickEffectRecord> Effects =
    [
        new() { Id = 1, Value = "HIDE", EffetctType = MstStageEffectTypeEnum.Stealth, Adapt = MstStageEffectAdaptFlags.Ground },
        new()
        {
            Id = 2, Value = "BURN", EffetctType = MstStageEffectTypeEnum.Damage,
            ParamInterval = 0.5f, ParamValue = 8, Adapt = MstStageEffectAdaptFlags.Ground,
        },
        new()
        {
            Id = 3, Value = "SINK", EffetctType = MstStageEffectTypeEnum.Debuff,
            ParamInt = 30, Adapt = MstStageEffectAdaptFlags.Ground,
        },
    ];

    /// <summary>
    /// These descriptions must stay above Rows. Static fields are set from top to bottom, so a
    /// sheet built earlier would take up a text that isn't set yet.
    /// </summary>
    private static readonly Text _open = ("見はらしのいい野原。かけひきだけが、たより。", "An open meadow. Only your wits count.");
    private static readonly Text _ponds = ("歩く子は池をよけて通る。空と泳ぎは、まっすぐ。", "Walkers go around the ponds. Flyers and swimmers don't.");
    /// <summary>
    /// Descriptions are chosen by hand and don't follow from the features. Stages that mix features
    /// get the text of just one of them: Bush01 has a pond as well, and tut_normal02 has embers.
    /// </summary>
    private static readonly Text _bushes = ("しげみに入ると、敵から見えなくなる。", "Whoever walks into a bush can't be seen.");
    private static readonly Text _embers = ("くすぶる炭の上は、あちち！", "Careful, the embers are still hot!");
    private static readonly Text _sands = ("すなの上では、足がおそくなる。", "Sand makes slow feet.");

    /// <summary>
    /// List only one of each mirrored pair. (Pond, 7, 6) already brings the pond at (15, 6); naming
    /// both would give four rows for two places. Two entries in one row make four features, as the
    /// ponds at (7, 4) and (15, 4) get twins at (15, 8) and (7, 8). Twins count when looking for
    /// free room: in Desert12 the sand fills columns 6 to 10, the pond 11 to 13 and the sand's twin
    /// 14 to 18, so they touch without overlapping.
    /// </summary>
    public static readonly ImmutableArray<StageSheet> Rows =
    [
        new(tr_normal01, Meadow, ("かけだしの野原", "Beginner's Meadow"), _open),
        new(tr_normal02, Forest, ("かけだしの森", "Beginner's Forest"), _bushes, (Bush, 11, 6)),
        new(tr_normal03, Campfire, ("かけだしのたき火", "Beginner's Campfire"), _embers, (Embers, 11, 6)),
        new(tr_normal04, Sandpit, ("かけだしの砂場", "Beginner's Sandpit"), _sands, (Sand, 10, 6)),
        new(tut_normal01, Meadow, ("けいこの野原", "Practice Meadow"), _open),
        new(tut_normal02, Forest, ("けいこの森", "Practice Forest"), _bushes, (Bush, 11, 6), (Embers, 3, 6)),
        new(photo_normal01, Meadow, ("さつえいの野原", "Photo Meadow"), _open),

        new(normal01, Meadow, ("はじまりの野原", "First Meadow"), _open),
        new(normal02, Meadow, ("ふたご池の野原", "Twin Pond Meadow"), _ponds, (Pond, 7, 6)),
        new(normal03, Meadow, ("まんなか池の野原", "Middle Pond Meadow"), _ponds, (Pond, 11, 6)),
        // Its sign is narrow, and a line may end at a blank without width.
        new(Bush01, Forest, ("かくれんぼの森", "Hide-and-\u200BSeek Forest"), _bushes, (Pond, 7, 6), (Bush, 11, 6)),
        new(Bush02, Forest, ("ひそひその森", "Whispering Forest"), _bushes, (Bush, 3, 6), (Bush, 11, 6)),

        new(normal04, Meadow, ("おけいこ広場", "Training Green"), _open),
        new(normal05, Meadow, ("すみっこ池の広場", "Corner Pond Green"), _ponds, (Pond, 2, 5)),
        new(normal06, Meadow, ("よつば池の広場", "Clover Pond Green"), _ponds, (Pond, 7, 4), (Pond, 15, 4)),
        new(normal07, Campfire, ("たき火の広場", "Campfire Green"), _embers, (Embers, 11, 6)),
        new(normal08, Campfire, ("よふかしの広場", "Night Owl Green"), _embers, (Embers, 7, 6)),

        new(Bush11, Forest, ("木もれ日の森", "Dappled Forest"), _bushes, (Bush, 7, 6)),
        new(Bush12, Forest, ("わき水の森", "Spring Forest"), _bushes, (Pond, 11, 6), (Bush, 3, 6)),
        new(Bush14, Forest, ("まよいの森", "Puzzle Forest"), _bushes, (Bush, 3, 4), (Bush, 11, 6), (Bush, 19, 4)),
        new(Bush17, Forest, ("おくの森", "Deep Forest"), _bushes, (Bush, 7, 4), (Bush, 15, 4)),

        new(Desert11, Sandpit, ("さらさら砂場", "Silky Sandpit"), _sands, (Sand, 10, 6)),
        new(Desert12, Sandpit, ("オアシスの砂場", "Oasis Sandpit"), _sands, (Pond, 11, 6), (Sand, 6, 6)),
        new(Desert13, Sandpit, ("ふたつ山の砂場", "Two Hill Sandpit"), _sands, (Sand, 6, 4)),
        new(Desert14, Sandpit, ("ひとやすみの砂場", "Resting Sandpit"), _sands, (Sand, 6, 6), (Bush, 11, 6)),
    ];

    /// <summary>Where people meet: all but those for training, lessons and photos.</summary>
    public static IEnumerable<StageSheet> Ordinary => Rows.Where(stage => stage.Id >= normal01);
}
