/*
 * Keeps the latest stamps in a column, the oldest at the top, and slides in and out as a whole.
 * AddContent fills a new balloon, drops old ones until the rest fits, and then places those that
 * remain. Sliding out doesn't hide the list: it stays active and goes on taking stamps.
 */
namespace Qel.Client.App;

/// <summary>The latest stamps of spectators, the newest below.</summary>
public sealed class ChatLogList : QelElement
{
    private const float IconHeight = 100;
    private const float TextHeight = 60;

    /// <summary>It must not hide the towers.</summary>
    private const float Size = 0.6f;

    private readonly List<ChatLogContent> _chatLogContentList = [];
    private readonly Panel _chatLogContentParent = new() { Stretch = 10 };
    private readonly ClipPlayer _animation;
    private RoutineHandle? _enumerator;

    public ChatLogList()
    {
        (Anchor, X, Y) = (Anchor.UpperLeft, 4, -234);
        (Width, Height) = (270, 520);
        Transform.LocalScale = new(Size);
        Children = [_chatLogContentParent];
        _animation = SceneObject.Add(new ClipPlayer
        {
            PlaysWhenActivated = false,
            Clips =
            [
                Motions.SlideIn(x: -300) with { Name = "Battle_Dialog_Battle_Chat_List_In01" },
                Motions.SlideOut(x: -300) with { Name = "Battle_Dialog_Battle_Chat_List_Out01" },
            ],
        });
    }

    /// <summary>There are some.</summary>
    public bool IsInUse => SceneObject.IsActive && _chatLogContentList.Count > 0;

    public void PlayInAnimation() => Play("Battle_Dialog_Battle_Chat_List_In01");

    public void PlayOutAnimation() => Play("Battle_Dialog_Battle_Chat_List_Out01");

    public void AddContent(UserData userData, int stampId)
    {
        var content = new ChatLogContent { Anchor = Anchor.UpperLeft };
        _chatLogContentParent.Add(content);
        content.Set(userData, stampId);
        content.Play();
        _chatLogContentList.Add(content);
        // One new balloon can push out several: with room for 500, eight texts at 60 and a picture
        // at 100 make 580, so two texts go and 460 remain.
        while (_chatLogContentList.Sum(HeightOf) > _chatLogContentParent.Height)
        {
            _chatLogContentList[0].SceneObject.Destroy();
            _chatLogContentList.RemoveAt(0);
        }

        var place = 0f;
        foreach (var entry in _chatLogContentList)
        {
            // Y falls from the top: a picture, a text and a picture stand at 0, -100 and -160.
            entry.Y = place;
            place -= HeightOf(entry);
        }
    }

    protected override void OnDisabled() => _enumerator?.Stop();

    /// <summary>
    /// Both heights are 4 more than the balloon's own 96 or 56, which leaves a gap between entries.
    /// </summary>
    private static float HeightOf(ChatLogContent content) =>
        content.MstStampTypeEnum == MstStampTypeEnum.Icon ? IconHeight : TextHeight;

    private void Play(string clip)
    {
        _enumerator?.Stop();
        IsShown = true;
        _enumerator = GameManager.StartRoutine(this, GameManager.PlayAnimation(_animation, clip));
    }
}
