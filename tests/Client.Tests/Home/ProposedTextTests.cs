/*
 * Checks that texts the game itself suggests keep to the rules for what players may send. Windows
 * with a text field are opened one after the other, and the hint in the field has to pass
 * Names.IsText with the field's own limit. The names for new players, from the master table and
 * the default message, have to pass Names.IsName.
 */
using Qel.Client.App;
using Qel.Client.Gfx;
using Qel.Client.Master;
using Qel.Server;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.User;

namespace Qel.Client.Tests.Home;

/// <summary>Who writes nothing sends what the game proposes, and the server has to take it.</summary>
public sealed class ProposedTextTests : HomeWorld
{
    [Theory]
    [InlineData(LanguageType.Japanese)]
    [InlineData(LanguageType.English)]
    public void Whatever_the_game_proposes_may_be_sent(LanguageType language)
    {
        GameSetting.Lang = language;
        GoHome();
        Dialog.Element[] questions =
        [
            new(MstMessageEnum.TeamDialogTitleJoinRequest, () => new TeamEntryJoinMessage(1, (int)JoinCondition.ByRequest, _ => { })),
            OptionDialogReplayShare.Ask(new ReplayInfo()),
            OptionDialogReplayShare.Ask(new DeckData()),
        ];
        foreach (var question in questions)
        {
            DialogManager.OpenModeless(question);
            StepUntil(() => Shown<OvInputField>().Any());
            var field = Shown<OvInputField>().Single();
            Assert.True(Names.IsText(field.Hint, field.Limit), field.Hint);
            // The window has to be gone before the next one opens, since Single above would throw
            // on two visible fields.
            StepUntil(() =>
            {
                CloseAll();
                return Title is null;
            });
        }

        var names = MasterdataManager.All<MstInitialPlayerNameRecord>().Select(row => row.Name);
        Assert.All(names.Append(Message.Get(MstMessageEnum.DefaultUserName)), name => Assert.True(Names.IsName(name), name));
    }
}
