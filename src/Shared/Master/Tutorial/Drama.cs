/*
 * Lets a battle tutorial play story scenes. A MstBtltutCmdDramaCtrlRecord row chooses between
 * playing and resuming, and its Drama holds the id of a MstTutorialDramaRecord, whose Value leads
 * to the script. Tag matters to the control types that run up to a tag, 2 and 4. The two type
 * tables are loaded without being read, so the meaning of Type does not come from them.
 */
namespace Qel.Shared.Master;

[MasterTable("mst_btltut_cmd_drama_ctrl")]
public partial class MstBtltutCmdDramaCtrlRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
    /// <summary>1 play, 2 to tag, 3 resume, 4 resume to tag.</summary>
    public int Type { get; set; }
    /// <summary>Drama row id.</summary>
    public int Drama { get; set; }
    /// <summary>Tag line at which play pauses.</summary>
    public string? Tag { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_drama_ctrl_type")]
public partial class MstBtltutCmdDramaCtrlTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Loaded, never read.</summary>
[MasterTable("mst_btltut_cmd_drama_type")]
public partial class MstBtltutCmdDramaTypeRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Story scene; Value names its script.</summary>
[MasterTable("mst_tutorial_drama")]
public partial class MstTutorialDramaRecord : IMasterRecord
{
    public long Id { get; set; }
    public int Development { get; set; }
    /// <summary>Script name below the drama folder.</summary>
    public string? Value { get; set; }
    public string? Name { get; set; }
}

/// <summary>Known dramas.</summary>
public enum MstTutorialDramaEnum
{
    /// <summary>
    /// Value 0; the members after it count on from here, so Step0_introduction is 1 and
    /// DemoBattleEnd is 10.
    /// </summary>
    INVALID,
    Step0_introduction,
    Step1_battle,
    Step2_menu,
    Step2_battle,
    Step2_result,
    Step3_customize,
    Step3_menu,
    Step3_setname,
    DemoBattle,
    DemoBattleEnd,
    /// <summary>
    /// Gyms 1 to 10 start at 1000 plus ten times the gym number, followed by success and failure:
    /// 1010, 1011 and 1012 here, 1100, 1101 and 1102 for gym 10.
    /// </summary>
    Gym01battle = 1010,
    Gym_success_drama_01,
    Gym_failure_drama_01,
    Gym02battle = 1020,
    Gym_success_drama_02,
    Gym_failure_drama_02,
    Gym03battle = 1030,
    Gym_success_drama_03,
    Gym_failure_drama_03,
    Gym04battle = 1040,
    Gym_success_drama_04,
    Gym_failure_drama_04,
    Gym05battle = 1050,
    Gym_success_drama_05,
    Gym_failure_drama_05,
    Gym06battle = 1060,
    Gym_success_drama_06,
    Gym_failure_drama_06,
    Gym07battle = 1070,
    Gym_success_drama_07,
    Gym_failure_drama_07,
    Gym08battle = 1080,
    Gym_success_drama_08,
    Gym_failure_drama_08,
    Gym09battle = 1090,
    Gym_success_drama_09,
    Gym_failure_drama_09,
    Gym10battle = 1100,
    Gym_success_drama_10,
    Gym_failure_drama_10,
    /// <summary>
    /// Stands outside the gym formula, which would give 1990 for 99, and has no success or failure
    /// member.
    /// </summary>
    Gym99battle = 2000,
    DemoBattle01 = 9001,
    DemoBattle02,
    DemoBattle03,
    /// <summary>
    /// Continues the count from DemoBattle01, making this 9004 and the next 9005; another demo
    /// battle inserted above would move both.
    /// </summary>
    Gym_next_drama_01,
    Gym_next_drama_02,
}
