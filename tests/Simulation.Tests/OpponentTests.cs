/*
 * Checks moves that no person makes. A side whose entry has a pace is played by the battle itself,
 * CpuOpponent decides outside it and has its moves passed on as orders, and a raid's drama brings
 * units by the clock. Most scenes use cards 1 to 8 and the computer deck from Deck, whose cards
 * share AI record 1. MP of -100 keep a CPU from paying for cards while a scene is set up or
 * watched.
 */
namespace Qel.Simulation.Tests;

/// <summary>Players without a human: CPU opponents, raids, and the nice plays that cards count.</summary>
public unsafe class OpponentTests
{
    private static readonly int[] _deck = [1, 2, 3, 4, 5, 6, 7, 8];

    /// <summary>An enemy tank stands in the right lane, and the left tower of each side is the weakest.</summary>
    [Theory]
    [InlineData(MstComDispositionTypeEnum.ENEMY_TANKUNIT_LANE, 8)]
    [InlineData(MstComDispositionTypeEnum.ENEMY_EXIST_LANE, 8)]
    [InlineData(MstComDispositionTypeEnum.ENEMY_SKYUNIT_LANE, 8)] // there is none, so it goes to the nearest enemy
    [InlineData(MstComDispositionTypeEnum.MY_TOWERHP_MIN_LANE, -8)]
    [InlineData(MstComDispositionTypeEnum.ENEMY_TOWERHP_MIN_LANE, -8)]
    [InlineData(MstComDispositionTypeEnum.SELECTED_LANE, 0)]
    [InlineData(MstComDispositionTypeEnum.SELECTED_GRID, -4)]
    public void The_cpu_plays_where_the_card_belongs(MstComDispositionTypeEnum rule, float x)
    {
        var troops = _deck.Select(id => new Troop(id)).Append(new(9) { Category = MstUnitCategoryEnum.TANK, Speed = 0 });
        // The eight cards of the deck use this record, so the rule holds whichever is played. The
        // grid number is row * 25 + column: column 16 lies at x = 4 and, turned for the visitor,
        // at -4.
        var data = Casts.Bare(troops).Add(Deck).Add(new MstComCardAiRecord
        {
            Id = 1, Disposition1Rate = 1, Disposition1TypeId = rule, Disposition1Lane = 1, Disposition1Grid = 3 * 25 + 16,
        });
        using var battle = new TestBattle(data, new(_deck), new(_deck) { CpuPace = 10 });
        // Towers 10000 and 10100 are lane 0, the left one, of teams 0 and 1.
        DavarudEdOreZodiru.OvBtl_SetTowerHp(battle.Work, 0, 0, 10000, 500);
        DavarudEdOreZodiru.OvBtl_SetTowerHp(battle.Work, 0, 0, 10100, 500);
        // Stand runs the battle for about a second, and the CPU must not play before the tank has
        // its place.
        battle.Player(1)->mana = -100;
        battle.Stand(0, 9, 8, -2);
        battle.Player(1)->mana = 10;
        while (battle.Unit(1)->unitNo == 0)
            battle.Run();

        // The expected places lie 4 or more apart, so a margin of 2 still tells them from each
        // other.
        Assert.InRange(battle.Unit(1)->currentPos.x, x - 2, x + 2);
        Assert.True(battle.Unit(1)->currentPos.z > 0);
    }

    [Theory]
    [InlineData(1, false)] // one foe is not worth a draw
    [InlineData(2, true)]
    public void The_cpu_draws_when_it_reaches_enough(int foes, bool draws)
    {
        // Without speed or damage the scene stays as it is put, and the cases differ just in the
        // number of foes. These stand 2 and 3 away, both within the draw's reach of 4.
        var troops = _deck.Select(id => new Troop(id) { Draw = 1, Speed = 0, Damage = 0, Radius = 0.2f });
        var data = Casts.Bare(troops).Add(Deck).Add(new MstBulletRecord { Id = 1, Spd = 10, Size = 0.5f }).Add(new MstDrawRecord
        {
            Id = 1, ParamType = MstDrawTypeEnum.STRAIGHT_BULLET, BulletId = 1, Uses = 1, ReachRange1 = 4, Ct1MaxSec = 1,
            AttackArea = MstAttackAreaEnum.GROUND, AttackTarget = MstAttackTargetEnum.UNIT,
        });
        using var battle = new TestBattle(data, new(_deck), new(_deck) { CpuPace = 5000 });
        var drawer = battle.Stand(1, 1, 0, 0);
        for (var i = 0; i < foes; i++)
            battle.Stand(0, 2, -2 - i, 0);
        battle.Run(30);
        Assert.Equal(draws ? 1 : 0, drawer->draw.cnt);
    }

    /// <summary>The battle itself knows no CPU; whoever runs it passes the moves on as orders.</summary>
    [Fact]
    public void A_cpu_can_play_on_a_copy()
    {
        // Neither side has a pace, so the battle makes no moves of its own.
        using var battle = new TestBattle(Casts.Playable(), new(Casts.Deck), new([.. Casts.Deck.Reverse()]));
        var cpu = new CpuOpponent(PlayerType.PType_Visitor01, deckId: 1, pace: 20);
        while (!battle.IsOver)
        {
            var before = battle.Hash;
            // Decide has to leave the work memory as it found it, which the equal hashes show. The
            // moves come from the state before the cycle and are ordered after it.
            var moves = cpu.Decide(battle.Work);
            Assert.Equal(before, battle.Hash);
            battle.Run();
            foreach (var card in moves.Cards)
            {
                // Player 2 is the visitor. A refused order fails the test, so the choice still has
                // to be playable one cycle later.
                Assert.Equal(0, DavarudEdOreZodiru.OvBtl_Disposition(
                    battle.Work, 0, 2, battle.NextRegistration(), 0, card.cardID, 0,
                    card.pos.x, card.pos.z, card.cardGridX, card.cardGridZ));
            }
            DavarudEdOreZodiru.OvBtl_PauseRelease(battle.Work, 0, 1);
        }
        // Nobody orders for the home side, so the visitor has to win.
        Assert.Equal(BATTLE_RESULT.Result_VisitorWin, battle.Game->result);
    }

    /// <summary>The drama of a raid brings cards beside the hand, at its time and as often as it says.</summary>
    [Fact]
    public void A_raid_brings_its_drama()
    {
        // The records are chained by id: raid 5 leads to 6, and that to drama 7.
        var data = Casts.Bare(_deck.Select(id => new Troop(id) { Speed = 0 })).Add(Deck)
            .Add(new MstSubjugationDetailsRecord { Id = 5, BattleRuleId = 1, ComId = 6 })
            .Add(new MstSubjugationComRecord { Id = 6, ComDeckId = 1, DramaId = 7 })
            .Add(new MstSubjugationDramaRecord
            {
                Id = 1, ComId = 6, DramaId = 7, CardId = 8, SubjugationCycle = 1, SubjugationLottery = 10,
                AppTime = 2, AppCt = 3, AppX = 12, AppY = 9, LoopInt = 2,
            });
        using var battle = new TestBattle(data, new(_deck), new(_deck), raid: 5);
        battle.Player(1)->mana = -100;
        List<int> arrivals = [];
        for (var cycle = 0; cycle < 150; cycle++)
        {
            battle.Run();
            // Arrivals fill the slots in order, so the count so far is the slot of the next one.
            var next = battle.Unit(1, arrivals.Count);
            if (next->unitNo == 0)
                continue;
            arrivals.Add(cycle);
            // Column 12 and row 9 give x = 12 - 12 and z = 9 - 6.5. They are not turned, although
            // the unit is the visitor's.
            Assert.Equal((8, 0f, 2.5f), (next->unitID, next->currentPos.x, next->currentPos.z));
        }
        // Cycle 19 is the twentieth, 2 seconds in, and 49 comes 3 seconds later. LoopInt ends it
        // after two, though the 15 seconds have room for more.
        Assert.Equal([19, 49], arrivals);
    }

    [Fact]
    public void Nice_plays_are_counted()
    {
        // Two hits of 30 reach the required 60. The five hits below make 150, which is two full
        // counts with 30 left over.
        var data = Casts.Bare(new(1) { Damage = 30, Interval = 0.5f }, new(2) { Hp = 1000, Speed = 0, Damage = 0 })
            .Add(new MstNiceplayRecord
            {
                Id = 1, CardId = 1, Level = 3, SettingNum = MstNiceplaySettingnumEnum.SECOND_NICE, ConditionId = 1,
            })
            .Add(new MstNiceplayConditionRecord { Id = 1, NiceplayType = 1, RequiredNumber = 60 });
        using var battle = new TestBattle(data, new(1) { SecondNicePlay = 3 }, new(2));
        var victim = battle.Stand(1, 2, 0, 0.8f);
        battle.Stand(0, 1, 0, 0);
        while (victim->hp > 1000 - 5 * 30)
            battle.Run();

        Assert.Equal(2, battle.Player(0)->niceplay.result[1].achieveNum);
    }

    /// <summary>
    /// Id 1 is the computer deck that TestPlayer.Entry and the raid's record name.
    /// </summary>
    private static IMasterRecord Deck => new MstTrainingComDeckRecord
    {
        Id = 1, Card1Id = 1, Card1AiId = 1, Card2Id = 2, Card2AiId = 1, Card3Id = 3, Card3AiId = 1, Card4Id = 4, Card4AiId = 1,
        Card5Id = 5, Card5AiId = 1, Card6Id = 6, Card6AiId = 1, Card7Id = 7, Card7AiId = 1, Card8Id = 8, Card8AiId = 1,
    };
}
