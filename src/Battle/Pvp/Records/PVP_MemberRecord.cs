using Brevix;

namespace Kestrova;

/// <summary>A record that travels in a block of its own among the member's data.</summary>
public abstract class PVP_MemberRecord(int an) : PVP_Record(an)
{
    /// <summary>Finds the record's block. Null before the member has sent one.</summary>
    protected abstract PhotonData? GetBlock(PhotonPlayerData member);

    /// <summary>Reads such a block as it was sent. Null when it makes no sense.</summary>
    protected abstract PhotonData? ReadBlock(JsonMap? sent);

    /// <summary>Writes the record into the block. With <paramref name="bUpdateNow"/> the block is sent at once.</summary>
    protected abstract void Write(PhotonData block, bool bUpdateNow);

    /// <summary>Takes what the room has. True when it was news.</summary>
    public abstract bool DeSerialize(PhotonData block);

    PhotonData? Block => PhotonManager.Instance?.GetPlayerData(an) is { } member ? GetBlock(member) : null;

    /// <summary>Takes the record's part of a member's data. True when it was news.</summary>
    /// <param name="member">The member's data.</param>
    /// <param name="changes">What the member has just sent. Without it, everything may be new.</param>
    public bool Update(PhotonPlayerData member, RoomValues? changes)
    {
        if (GetBlock(member) is not { } block)
            return false;

        if (changes == null)
            return DeSerialize(block);

        if (!IsReset && !changes.ContainsKey(block.Property))
            return false;

        // the local copy may hold what still waits to be sent
        var received = changes.Find<string>(block.Property) is { } text ? ReadBlock(WireJson.Read(text)) : block;
        return received != null && DeSerialize(received);
    }

    /// <summary>
    /// Writes the record into the member's data, and sends it at once only with <paramref name="bUpdateNow"/>; otherwise it goes with the member's next
    /// update. With <paramref name="bUpdateLocally"/>, only this client's copy changes now, whatever <paramref name="bUpdateNow"/> says. Returns the key
    /// that <see cref="PVP_Record.Response"/> gives on arrival; empty when another member writes the record. Without a connection nothing is sent,
    /// but the key is returned all the same.
    /// </summary>
    public string SendToServer(bool bUpdateNow = false, bool bRetry = false, bool bUpdateLocally = false)
    {
        if (IsOutOfUse)
            return "";

        if (bUpdateLocally)
            return SendLocally(bRetry);

        if (!PhotonManager.CanUpdatePlayer(an) || Block is not { } block)
            return PhotonManager.IsUserConnectedToRoom ? "" : AdvanceVersion(bRetry);

        if (IsBusySending || bUpdateNow)
            MarkAsSending();

        IsDirty = true;
        AdvanceVersion(bRetry);
        Write(block, bUpdateNow);
        return AddExpectedResponseKey();
    }

    string SendLocally(bool bRetry)
    {
        if (Block is not { } block)
            return "";

        var responseKey = AdvanceVersion(bRetry);
        Write(block, bUpdateNow: false);
        if (PhotonManager.CanUpdatePlayer(an))
            block.UpdateData(bUpdateLocally: true);

        block.IsDirty = false;
        return responseKey;
    }

    protected void CacheText(string key, string text)
    {
        if (IsOutOfUse || !PhotonManager.CanUpdatePlayer(an) || Block is not { } block)
            return;

        block.SetData(key, text, bUpdateNow: false);
        block.IsDirty = false;
    }
}
