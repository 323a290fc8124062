# What ./play and ./test need of the machine; installed where we may, named where we may not.

need_dotnet() {
  local sdk
  if ! sdk=$(dotnet --list-sdks 2>/dev/null | grep '^10\.'); then
    echo "This needs the .NET 10 SDK: https://dotnet.microsoft.com/download" >&2
    exit 1
  fi
  # The game's executable does not search the PATH for .NET, so it would miss one that was installed for this user only.
  [ -n "${DOTNET_ROOT:-}" ] || export DOTNET_ROOT=$(dirname "${sdk##*[}")
}

need_window() {
  [ "$(uname -s)" = Linux ] || return 0
  local missing=() pair libraries
  libraries=$(PATH=$PATH:/sbin:/usr/sbin ldconfig -p)
  for pair in libGL.so.1:libgl1 libX11.so.6:libx11-6 libXi.so.6:libxi6 libXcursor.so.1:libxcursor1 \
              libXrandr.so.2:libxrandr2 libXinerama.so.1:libxinerama1 libasound.so.2:libasound2; do
    [[ $libraries == *"${pair%%:*}"* ]] || missing+=("${pair##*:}")
  done
  install_packages "${missing[@]}"
}

# A virtual screen has no graphics card, so it needs Mesa's software renderer too.
need_virtual_screen() {
  local missing=()
  command -v Xvfb >/dev/null || missing+=(xvfb)
  command -v xdotool >/dev/null || missing+=(xdotool)
  command -v xrandr >/dev/null || missing+=(x11-xserver-utils)
  compgen -G '/usr/lib*/dri' >/dev/null || compgen -G '/usr/lib/*/dri' >/dev/null || missing+=(libgl1-mesa-dri)
  install_packages "${missing[@]}"
}

install_packages() {
  if [ $# -eq 0 ]; then return 0; fi

  if command -v apt-get >/dev/null && { [ "$(id -u)" = 0 ] || sudo -n true 2>/dev/null; }; then
    echo "Installing $*"
    local pause
    for pause in 0 10 30; do
      sleep $pause
      # An update fails when any source is out of reach, also one that these packages don't come from.
      apt_get update || true
      if apt_get install --no-install-recommends "$@"; then return 0; fi
    done
  fi

  echo "The game's window needs these packages: $*" >&2
  echo "Install them with: sudo apt-get install $*" >&2
  exit 1
}

apt_get() {
  local root=(); [ "$(id -u)" = 0 ] || root=(sudo)
  "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -y -qq -o Acquire::Retries=3 -o DPkg::Lock::Timeout=60 "$@" >/dev/null
}

# Builds a project or the solution, and says on a terminal how far it is. Restoring takes seconds even when it has nothing to do, so it
# runs only after a project file changed.
build() {
  local stamp=artifacts/restored-$(basename "$1") projects=
  [ -d artifacts/obj ] || echo "The first build takes some minutes: it fetches packages, compiles the code and makes the levels."
  if [ ! -e $stamp ] || [ -n "$(find global.json ./*.{props,slnx} {src,tests}/*.props {content,src/*,tests/*,tools/*}/*.csproj src/Desktop/*.targets -newer $stamp)" ]; then
    dotnet restore "$1" -v quiet --nologo || dotnet restore "$1" -v quiet --nologo -p:Precompile=false || return
    touch $stamp
    projects=" of $(find artifacts/obj -name project.assets.json | wc -l)"
  fi
  # "dotnet build" would repeat all errors at the end.
  local command=(dotnet msbuild "$@" -nologo -tl:off)
  if [ -t 1 ]; then DOTNET_TieredPGO=0 "${command[@]}" -v minimal | show_progress "$projects"
  else DOTNET_TieredPGO=0 "${command[@]}" -v quiet
  fi
}

# Keeps one line that counts the projects that are ready, and passes on what else a build says.
show_progress() {
  local line ready=0
  while IFS= read -r line; do
    if [[ $line == *' -> '* ]]; then printf '\r\e[KBuilding: %s%s projects are ready' $((++ready)) "$1"
    elif [ -n "$line" ]; then printf '\r\e[K%s\n' "$line"
    fi
  done
  printf '\r\e[K'
}

game_tests() { dotnet artifacts/bin/Game.Tests/debug/Brenvale.Game.Tests.dll "$@"; }

# run_workers CORES COMMAND...: runs a command of the game's tests once on each core, with its number and their count as last words.
run_workers() {
  local cores=${1:-$(getconf _NPROCESSORS_ONLN)}
  seq 0 $((cores - 1)) | xargs -P "$cores" -I {} dotnet artifacts/bin/Game.Tests/debug/Brenvale.Game.Tests.dll "${@:2}" {} "$cores"
}

need_wine() { command -v wine >/dev/null || install_packages wine wine64; }

# Makes the folder that players of a system get.
publish() {
  need_dotnet
  dotnet publish src/Desktop -r "$1" -v quiet --nologo -p:CheckStyle=false
}
