/*
 * Runs the game's own draw records in a small fixed scene and puts into words what happens to
 * those present. DataFor adds the game's tables to three made-up troops; the test places them,
 * orders the draw and lets 12 seconds pass. After each cycle the witnesses note what they see of
 * foes and friend, and SendHome removes units that the draw has called. The collected words are
 * then compared with those listed for the star.
 */
using static Qel.Shared.Master.MstDrawEnum;
using GameTables = Qel.Content.Master.MasterTables;

namespace Qel.Simulation.Tests;

/// <summary>
/// Does each star's draw do what its card says? One foe stands on the way of the draw,
/// another beside its end, next to a wounded friend.
/// </summary>
public unsafe class StarTests
{
    private const int Star = 60001;
    private const int Foe = 60002;
    private const int Friend = 60003;

    /// <summary>
    /// Loaded once and shared by the cases of the theory, which just read from it.
    /// </summary>
    private static readonly GameTables _game = GameTables.Load();

    /// <summary>
    /// Words for what shows as a flag. Witness.Look adds those that it reads from HP, place and
    /// draw limit.
    /// </summary>
    private static readonly (string Word, UnitFlagType Flag)[] _words =
    [
        ("stunned", UnitFlagType.UnitFlag_Stun), ("frozen", UnitFlagType.UnitFlag_Freeze),
        ("slower", UnitFlagType.UnitFlag_DebuffSpd), ("sealed", UnitFlagType.UnitFlag_SealedDraw),
        ("broken", UnitFlagType.UnitFlag_DrawBreak),
        ("faster", UnitFlagType.UnitFlag_BuffSpd), ("safe", UnitFlagType.UnitFlag_Invincible),
    ];

    /// <summary>
    /// The columns are the foe on the way, the foe at the end and the own side. A witness gives its
    /// words in sorted order, so they have to be listed that way; on the own side, joined and moved
    /// come before the friend's words. An empty text demands that nothing was noticed.
    /// </summary>
    [Theory]
    [InlineData(DRAW_ALICE, "broken hurt pushed", "broken hurt pushed", "")]
    [InlineData(DRAW_AMATERAS, "broken hurt pushed", "broken hurt pushed", "")]
    [InlineData(DRAW_PETER, "", "", "moved faster")]
    [InlineData(DRAW_GENJOU, "", "", "healed")]
    [InlineData(DRAW_ATHENE, "", "broken hurt", "")]
    [InlineData(DRAW_CENDRILLON, "broken hurt", "broken hurt", "moved")]
    [InlineData(DRAW_SNOWQUEEN, "", "broken frozen hurt", "")]
    [InlineData(DRAW_HEARTQUEEN, "", "broken hurt", "joined")]
    [InlineData(DRAW_SCARLET, "", "broken hurt", "moved")]
    [InlineData(DRAW_MIKUSA, "broken hurt", "broken hurt", "")]
    [InlineData(DRAW_ARTEMIS, "", "broken hurt stunned", "")]
    [InlineData(DRAW_LAKSHMI, "", "", "granted a draw")]
    [InlineData(DRAW_KAGUYA, "", "broken hurt", "")]
    [InlineData(DRAW_JEANNE, "", "", "safe")]
    [InlineData(DRAW_SIRENETTA, "broken hurt pushed", "broken hurt pushed", "")]
    [InlineData(DRAW_ARTHUR, "broken hurt", "broken hurt pushed", "moved")]
    [InlineData(DRAW_MARLIN, "", "slower", "")]
    [InlineData(DRAW_HOOK, "", "broken hurt", "")]
    [InlineData(DRAW_PIPER, "", "", "joined")]
    [InlineData(DRAW_ABE, "", "sealed", "")]
    [InlineData(DRAW_KOUMEI, "", "", "faster")]
    [InlineData(DRAW_DJINN, "", "broken hurt", "")]
    [InlineData(DRAW_KIBITU, "broken hurt pushed", "broken hurt pushed", "")]
    [InlineData(DRAW_ROBIN, "broken hurt", "broken hurt", "")]
    [InlineData(DRAW_FAUST, "", "", "joined")]
    [InlineData(DRAW_VISHNU_1, "broken hurt", "broken hurt", "")]
    [InlineData(DRAW_VISHNU_2, "broken hurt", "broken hurt", "")]
    [InlineData(DRAW_Anubis, "", "slower", "")]
    [InlineData(DRAW_ZEUS, "", "broken hurt stunned", "")]
    [InlineData(DRAW_FORTBRICKS, "", "", "moved")]
    [InlineData(DRAW_GARUDA, "", "broken hurt pulled", "")]
    public void Draws_do_what_their_cards_say(MstDrawEnum draw, string onWay, string atEnd, string ownSide)
    {
        using var battle = new TestBattle(DataFor(draw));
        // Stand returns when its unit acts, so by the time of the draw everybody is active. The
        // first foe is between the star at -4 and the end at 0, the second just past that end.
        var passed = new Witness(battle.Stand(1, Foe, -2.8f, 0));
        var met = new Witness(battle.Stand(1, Foe, 0.4f, 0));
        var friend = new Witness(battle.Stand(0, Friend, 0, 0.5f));
        var star = battle.Stand(0, Star, -4, 0);
        // Without this the star might still be cooling down when the draw is ordered.
        star->draw.coolSec = 0;
        var newcomers = 0;

        // The points count from the star, so (4, 0) is x = 0 on the field.
        Assert.Equal(0, battle.Draw(0, star, (0, 0), (4, 0)));
        for (var cycle = 0; cycle < 120; cycle++)
        {
            battle.Run();
            passed.Look();
            met.Look();
            friend.Look();
            // A unit still in its slot is counted again in the next cycle, so the sum tells
            // whether somebody came, not how many.
            newcomers += SendHome(battle);
        }

        // The star has moved if it is more than 1 ahead of its start when the time is up. The
        // witnesses also keep what they saw in passing.
        var own = (newcomers > 0 ? "joined " : "") + (star->currentPos.x > -3 ? "moved " : "") + friend.Story;
        Assert.Equal((onWay, atEnd, ownSide), (passed.Story, met.Story, own.TrimEnd()));
    }

    private static MasterData DataFor(MstDrawEnum draw)
    {
        // Foe and friend have a draw of their own, so that there is something to break, seal or
        // grant. With no damage or speed among the troops, changes of HP and place come from the
        // draw.
        var data = Casts.Bare(
            new Troop(Star) { Draw = (int)draw, Damage = 0, Speed = 0, Radius = 0.1f },
            new Troop(Foe) { Draw = (int)DRAW_ALICE, Hp = 5000, Damage = 0, Speed = 0, Radius = 0.1f },
            new Troop(Friend) { Draw = (int)DRAW_ALICE, Hp = 5000, Damage = 0, Speed = 0, Radius = 0.1f });
        // These are beginnings of names: MstUnit also takes in MstUnitSpdRecord.
        string[] tables = ["MstAbility", "MstUnit", "MstBullet", "MstDraw", "MstDeploy", "MstAttack", "MstAreaCircle"];
        return data.Add(MasterPlugin.RecordTypes.Where(type => tables.Any(type.Name.StartsWith)).SelectMany(_game.Get));
    }

    /// <summary>Counts those whom the draw has called and takes them away before they strike anybody.</summary>
    private static int SendHome(TestBattle battle)
    {
        var newcomers = 0;
        for (var slot = 0; slot < 20; slot++)
        {
            var unit = battle.Unit(0, slot);
            if (unit->unitNo == 0 || unit->unitID is Star or Friend)
                continue;
            // More than these units can bear, left for the battle to deal out in a later cycle.
            unit->reserveDamage = 9999;
            newcomers++;
        }
        return newcomers;
    }

    /// <summary>Remembers what happens to a unit with a full gauge.</summary>
    private sealed class Witness
    {
        private readonly UnitBaseWork* _unit;
        private readonly float _place;
        /// <summary>
        /// Sorted and free of repeats: a word noticed in forty cycles stands in the story once.
        /// </summary>
        private readonly SortedSet<string> _seen = [];

        public Witness(UnitBaseWork* unit)
        {
            _unit = unit;
            _place = unit->currentPos.x;
            unit->draw.coolSec = 0;
            // Below the 5000 of the record, so that HP can rise as well as fall.
            unit->hp = 3000;
        }

        public string Story => string.Join(' ', _seen);

        public void Look()
        {
            foreach (var (word, flag) in _words)
                Note(word, (*_unit).Has(flag));
            Note("hurt", _unit->hp < 3000);
            Note("healed", _unit->hp > 3000);
            Note("granted a draw", _unit->draw.limitNum > 3);
            // Pushed means towards larger x, the way the draw flies, and pulled means back towards
            // the star. Shifts of up to 0.2 are let pass.
            Note("pushed", _unit->currentPos.x > _place + 0.2f);
            Note("pulled", _unit->currentPos.x < _place - 0.2f);
        }

        private void Note(string word, bool isSeen)
        {
            // Words are not taken back, so a stun that is over before the last cycle still counts.
            if (isSeen)
                _seen.Add(word);
        }
    }
}
