/*
 * Looks for names that the game asks for and nobody makes: figures, effects, pictures, sprites,
 * nodes and clips. The asked names come from the cast, from the master tables through
 * NamesInTables, or from lists written out here. Most tests take away what is made and expect
 * nothing to be left, so a failure names the gaps, while the node test looks up one path at a
 * time. Extra things that nobody asks for don't fail.
 */
using Qel.Content.Effects;
using Qel.Content.Figures;
using Qel.Content.Interface;
using Qel.Content.Master;

namespace Qel.Content.Tests.Kit;

/// <summary>What the game asks for by name. A failing test lists everything that nobody makes.</summary>
public class NameTests
{
    [Fact]
    public void Everybody_in_the_cast_has_a_figure()
    {
        // Towers and cannons are built of two models, a base and an upper part, and both must
        // exist.
        var towers = Cast.Towers.Concat(Cast.Cannons).ToArray();
        IEnumerable<string> asked =
        [
            .. Cast.Roles.Select(role => role.ModelName),
            .. towers.Select(tower => tower.BaseModelName),
            .. towers.Select(tower => tower.UpperModelName),
        ];
        Assert.Empty(asked.Except(FigureList.All.Select(figure => figure.ModelName)));
    }

    /// <summary>
    /// Effects are known by their start "be_" in whatever column they stand, so a new column with
    /// such names is covered without a change here.
    /// </summary>
    [Fact]
    public void Every_effect_of_the_master_data_is_there() => Assert.Empty(Missing(NamesInTables("be_")));

    /// <summary>A picture that no file has is painted in each game anew, while the player waits for it.</summary>
    [Theory]
    [InlineData("Emblem_League")]
    [InlineData("Achieve_Masters")]
    public void Pictures_of_the_master_data_lie_in_files(string kind)
    {
        // The query runs anew each time it is read, so the array keeps the tables from being
        // searched twice.
        var asked = NamesInTables(kind).ToArray();
        // Without this, a kind that no table mentions would pass, as nothing asked means nothing
        // missing.
        Assert.NotEmpty(asked);
        Assert.Empty(asked.Except(Recipes.All.SelectMany(recipe => recipe.Values)));
    }

    /// <summary>
    /// These are written without "be_", which is added before the lookup. Odd spellings such as
    /// Idie and Drow are part of the names: correcting one here alone would ask for another effect.
    /// Names are split at single blanks, so a double blank would ask for a bare "be_".
    /// </summary>
    [Theory]
    [InlineData("Athene_ShieldBroken_a Athene_ShieldSet_a ShieldGreek_ShieldSet_a ShieldSoldier_ShieldBroken_a cmn_Shield_a cmn_ShieldAntiDraw_a")]
    [InlineData("cmn_Idle_BombSpark_a cmn_Idle_BombSpark_b cmn_Idle_Water_a cmn_Idle_Water_b Runner_Walk_a SikiFire_Idle_Fire_a SikIce_Idle_Ice_a")]
    [InlineData("HouseSikiFire_Idle_Fire_a YggdTree_Idie_lp_a YggdTree_Sally_a YggdTree_Sign_b Yggdol_Sally_a PandoraBox_Idle_Aura_b")]
    [InlineData("Franken_Core_Black_a Franken_Core_Red_a Franken_Thunder_a Franken_Dead_Smoke_a MouseCar_Dash_a MouseCar_Walk_a MouseCar_Impact_a")]
    [InlineData("MinionS_Impact_a MinionS_SumonSign_a Tower_Appear_Circle_a Tower_Appear_Circle_b cmn_SummonGryphon_a cmn_SummonHouseUnit_a")]
    [InlineData("cmn_AreaFree_Burn_a cmn_AreaFree_Slow_b cmn_AreaRing_a cmn_AreaRing_Heal_a Sirenetta_Heal_a SikiIce_AttackArea_a cmn_Buff_a cmn_Buff_Aura_a")]
    [InlineData("cmn_Draw_LineFree_a cmn_Draw_LinePoint_a cmn_Draw_LineThrow_a cmn_Draw_Straight_Deco_a cmn_DrawTop_Arrow_a cmn_DrawTop_Point_a")]
    [InlineData("cmn_DrawTop_LineAura_a cmn_DrawBrake_a cmn_DrawChargeAura_a cmn_DrawLineAura_a cmn_DrowCharge_b_Aura_sl Koumei_Bullet_a")]
    [InlineData("cmn_Attack_MagicBeam_a cmn_Attack_MagicBeam_c cmn_Attack_MagicBeamCharge_b Alice_DrawExplosion_a Vishnu_DrawBullet_a_Idle")]
    public void Effects_that_battles_name_themselves_are_there(string names) =>
        Assert.Empty(Missing(names.Split(' ').Select(name => "be_" + name)));

    [Theory]
    [InlineData("Battle_Num01_01_00 Battle_Num01_01_10 Battle_Num01_02_99 Battle_NumPlus01_01 Battle_NumMinus01_02")]
    [InlineData("Icon_CostNumBase01_01 Icon_DrawNumBase01_02 Icon_ClockBase01_01 Icon_MinionFlag01_02")]
    [InlineData("Battle_ScoreNum01_00 Battle_ScoreNum02_03 Icon_Tower01_01 Icon_UnitLv01_01 Icon_ShieldLv04_20")]
    public void Battles_find_their_numbers_and_badges(string names)
    {
        // Both sheets count as one pool; a sprite may lie in either of them.
        var drawn = BattleSheets.Battle01().Sprites.Concat(BattleSheets.BattleSp01().Sprites).Select(sprite => sprite.Name);
        Assert.Empty(names.Split(' ').Except(drawn));
    }

    /// <summary>The game hangs shields, sparks and lamps on these nodes, and turns others to a target.</summary>
    [Theory]
    [InlineData("Unit_PotlidArmadillo", "C_Pelvis/C_Spine/L_Arm/L_Weapon")]
    [InlineData("Unit_ButtonGuard", "C_Pelvis/C_Spine_A/C_Spine_B/L_Shoulder/L_Arm_A/L_Arm_B/L_Hand/L_Weapon")]
    [InlineData("Unit_CaptainOwl", "C_Pelvis/C_Spine_A/C_Spine_B/L_Shoulder/L_Arm_A/L_Arm_B/L_Hand/L_Weapon")]
    [InlineData("Unit_JesterKing", "C_Pelvis/Sw_C_Fuse_A/Sw_C_Fuse_B/Sw_C_Fuse_C/C_Eff_Pos")]
    [InlineData("Unit_BalloonJester", "C_Pelvis/C_Spine/L_Arm_A/L_Arm_B/L_Hand/L_Weapon")]
    [InlineData("Unit_OrigamiEmber", "C_Pelvis")]
    [InlineData("Unit_BranchBallista", "C_Pelvis/C_Wide")]
    [InlineData("Unit_AcornCannon", "C_Pelvis/C_Wide")]
    [InlineData("Unit_TeapotTurret", "C_Pelvis/C_Wide")]
    [InlineData("Unit_TinGiant", "C_Pelvis/C_Spine_A/C_Spine_B/Sw_C_Screw")]
    [InlineData("Unit_TinGiant", "C_Pelvis/C_Spine_A/C_Spine_B/C_Head")]
    public void Figures_have_the_nodes_that_the_game_looks_up(string figure, string node) =>
        Assert.NotNull(FigureList.Find(figure)!.Build().CreateNodes().FindPath(node));

    /// <summary>
    /// Tower and top are separate figures with clips of their own. A figure may have more clips
    /// than are listed, but an unknown figure throws at Clips instead of giving a list.
    /// </summary>
    [Theory]
    [InlineData("Unit_FrogPrince", "Summon Idle_lp Walk_lp Dash_lp Attack Dead Down Damage KnockBack Suspend Stun_lp Sally Sign Count DrawWait_lp DrawMove_lp DrawAttack")]
    [InlineData("Tower_ToyTower", "Sign Sally")]
    [InlineData("Tower_ToyTowerTop", "Idle_lp Attack")]
    public void Figures_have_their_clips(string figure, string clips) =>
        Assert.Empty(clips.Split(' ').Except(FigureList.Find(figure)!.Clips.Select(clip => clip.Name)));

    /// <summary>
    /// Reads each public string property of each record type by reflection and keeps the values
    /// that begin with the given text, in exactly that case. Names inside lists or nested objects
    /// are not found this way.
    /// </summary>
    private static IEnumerable<string> NamesInTables(string start)
    {
        var tables = MasterTables.Load();
        // An empty cell gives null, which is not equal to true, and so drops out.
        var names =
            from type in tables.RecordTypes
            from property in type.GetProperties()
            where property.PropertyType == typeof(string)
            from row in tables.Get(type)
            let name = (string?)property.GetValue(row)
            where name?.StartsWith(start, StringComparison.Ordinal) == true
            select name;
        // Many rows can share a name; it is looked up and reported once.
        return names.Distinct();
    }

    /// <summary>
    /// Load tells of an unknown effect by null. Each name gets a new book, so nothing loaded for
    /// one can help another.
    /// </summary>
    private static IEnumerable<string> Missing(IEnumerable<string> effects) =>
        effects.Where(effect => new EffectBook().Load(EffectBook.Path + effect) is null);
}
