namespace Qel.Client.App;

/// <summary>While anybody bans it, the home screen doesn't listen to the back key.</summary>
public sealed partial class HomeSequence
{
    /// <summary>Answers the number of the request.</summary>
    public static int PushBanBackKeyStack(object requester) => BackKey.Bans.AddReference(requester);

    /// <summary>Answers what a caller keeps when it holds no request.</summary>
    public static int PopBanBackKeyStack(int requestNum)
    {
        BackKey.Bans.RemoveReference(requestNum);
        return None;
    }

    public static void PopBanBackKeyStack(object requester) => BackKey.Bans.RemoveReference(requester);

    public static void PopBanBackKeyStackAll(object requester) => BackKey.Bans.RemoveReferenceAll(requester);

    /// <summary>For a look at the number of bans.</summary>
    public static int ShowBanBackKeyRequester() => BackKey.Bans.Referencecount;
}
