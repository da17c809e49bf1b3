/*
 * Gives the one story that opens a season of rivals, which StoryBook finds by the name of its
 * property.
 */
using static Qel.Client.App.DramaCommand;
using static Qel.Client.App.DramaCommand.FaceType;
using static Qel.Content.Tutorial.Line;

namespace Qel.Content.Tutorial;

/// <summary>What Pemble says when a season of rivals opens.</summary>
internal static class RivalStories
{
    /// <summary>
    /// Eight players, five days and three battles a day are fixed words here, so a change to those
    /// rules needs a change in both languages.
    /// </summary>
    public static Line[] RivalOpening1 =>
    [
        Enter(Point),
        Say("みんな、そろったね！\nライバルリーグへようこそ。", "Everybody is here!\nWelcome to the Rival League.", Point),
        Say("この8人で5日間、\nいちばんをきめるんだ。", "Eight players, five days,\nand only one can come out on top."),
        Say("バトルは1日3回。\n日によってルールがかわるよ。", "You fight three battles a day,\nand each day has its own rules."),
        Say("さあ、だれがてっぺんかな？\nよーい、ドン！", "So who will it be?\nReady, steady, go!", Point, BalloonType.Shout),
        Leave(),
    ];
}
