namespace Kestrova;

/// <summary>Shows the code of a friends' room, large enough to read it aloud, with buttons to copy and share it.</summary>
sealed class RoomCodePanel : Component
{
    const int CodeLength = 9;
    const int GroupSize = 3;
    const float DigitWidth = 88;
    const float DigitHeight = 128;
    const float Gap = 8;
    const float ButtonsWidth = 236;
    const float NoticeTime = 3;

    SceneObject digits = null!;
    SceneObject buttons = null!;
    Button copyButton = null!;
    string code = "";

    public static RoomCodePanel Build(SceneObject panel)
    {
        var row = panel.Row(12, Align.Stretch).Named("Code").Height(DigitHeight);
        return row.Add<RoomCodePanel>(roomCode =>
        {
            roomCode.digits = row.Row(Gap, Align.Stretch).Named("Digits");
            roomCode.digits.Get<Rectangle>()!.IsNeverMirrored = true;   // a code is read from left to right in every language
            row.FlexibleSpace();
            roomCode.buttons = row.Column(Gap, justify: Align.Centre).Named("Ways").Width(ButtonsWidth).Hidden();
            roomCode.copyButton = roomCode.buttons.Button("Match_Copy", key: Key.C).Named("Copy").Height(60);
            roomCode.copyButton.Clicked = roomCode.OnCopyCode;
            roomCode.buttons.Button("Label_Share", "language", key: Key.S).Height(60).Clicked = () => PersistentDataManager.ShareRoomCode(roomCode.code);
            roomCode.Write();
        });
    }

    /// <summary>Shows the code, and that it has been copied.</summary>
    public void Show(string roomCode)
    {
        code = roomCode;
        Write();
        buttons.Active = true;
        StartTask(ShowCopyCode());
    }

    void Write()
    {
        Utility.DestroyTransformChild(digits);
        for (var i = 0; i < Math.Max(CodeLength, code.Length); i++)
        {
            if (i > 0 && i % GroupSize == 0)
                digits.Box("Gap").Width(Gap);

            var field = digits.Box($"Digit{i + 1}").Width(DigitWidth);
            field.Add<Plate>(plate => plate.Kind = PlateKind.Field);
            field.Text(i < code.Length ? $"{code[i]}" : "", new(64, Weight.SemiBold), align: Align.Centre).Left(0).Right(0);
        }
    }

    void OnCopyCode()
    {
        code.CopyToClipboard();
        StopTask(nameof(ShowCopyCode));
        StartTask(ShowCopyCode());
    }

    Steps ShowCopyCode()
    {
        copyButton.Label = "Match_Copied";
        copyButton.Icon = "check";
        yield return RealSeconds(NoticeTime);
        copyButton.Label = "Match_Copy";
        copyButton.Icon = null;
    }
}
